package com.solmere.bluetoothstate

import android.annotation.SuppressLint
import android.app.Activity
import android.bluetooth.BluetoothAdapter
import android.bluetooth.BluetoothManager
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.os.Build
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val CHANGE = "onChange"
private const val ENABLE_REQUEST = 4801

class BluetoothStateModule : Module() {
  private var context: Context? = null

  /** Waits for the guest's answer to the system's prompt. */
  private var prompt: Promise? = null

  private val adapter: BluetoothAdapter?
    get() = context?.getSystemService(BluetoothManager::class.java)?.adapter

  private val receiver: BroadcastReceiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context?, intent: Intent?) {
      sendEvent(CHANGE)
    }
  }

  override fun definition() = ModuleDefinition {
    Name("BluetoothState")

    Events(CHANGE)

    OnCreate {
      context = appContext.reactContext?.applicationContext
      // Only the system can send this broadcast, so the receiver needs no export flag.
      context?.registerReceiver(receiver, IntentFilter(BluetoothAdapter.ACTION_STATE_CHANGED))
    }

    OnDestroy {
      context?.unregisterReceiver(receiver)
      context = null
    }

    Function("getState") { stateName() }

    AsyncFunction("requestToEnable") { promise: Promise ->
      requestToEnable(promise)
    }.runOnQueue(Queues.MAIN)

    OnActivityResult { _, result ->
      if (result.requestCode == ENABLE_REQUEST) {
        prompt?.resolve(result.resultCode == Activity.RESULT_OK)
        prompt = null
      }
    }
  }

  private fun stateName(): String = when (adapter?.state) {
    null -> "Unsupported"
    BluetoothAdapter.STATE_ON -> "PoweredOn"
    BluetoothAdapter.STATE_TURNING_ON, BluetoothAdapter.STATE_TURNING_OFF -> "Resetting"
    else -> "PoweredOff"
  }

  // Without the permission the system throws, which rejects the promise.
  @SuppressLint("MissingPermission")
  @Suppress("DEPRECATION")
  private fun requestToEnable(promise: Promise) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) {
      promise.resolve(adapter?.enable() == true)
      return
    }
    appContext.throwingActivity.startActivityForResult(Intent(BluetoothAdapter.ACTION_REQUEST_ENABLE), ENABLE_REQUEST)
    prompt?.resolve(false)
    prompt = promise
  }
}
