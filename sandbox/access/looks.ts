export const languages = [
  { id: 'language-en', code: 'EN', name: 'English' },
  { id: 'language-es', code: 'ES', name: 'Español' },
];

/** By language, screen and text. What is not named here keeps the SDK's own text. */
export const localizations: Record<string, object> = {
  'language-en': { general: { next: 'Continue' }, profileScreen: { logout: 'Sign out' } },
  'language-es': { general: { next: 'Continuar' }, profileScreen: { logout: 'Cerrar sesión' } },
};

export const theme = {
  general: { primaryColor: '#006F62', backgroundColor: '#FFFDF9' },
  dashboardScreen: { titleColor: '#3E1D0B' },
};
