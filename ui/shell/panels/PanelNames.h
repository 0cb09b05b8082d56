// Names of panels for those who cannot include the panel. All others take the `Name` of its class.
#pragma once

// Callers write the member, but the text on the right is what UIManager gets, and the two often
// differ, as with UnlockRole and "UnlockRolePanel". The members are plain char pointers, so ==
// between two of them compares addresses; turn one into a std::string to compare the texts.
struct PanelNames {
  static constexpr const char* MainPanel = "MainPanel";
  static constexpr const char* ShopPanel = "ShopPanel";
  static constexpr const char* UpgradeMaxPanel = "UpgradeMaxPanel";
  static constexpr const char* UnlockRole = "UnlockRolePanel";
  static constexpr const char* LoadGameScene = "LoadGameScenePanel";
  static constexpr const char* LoadPKGameScene = "PKLoadingPanel";
  static constexpr const char* ChargePanel = "ChargePanel";
  static constexpr const char* ExitGame = "ExitGamePanel";
  static constexpr const char* UseGamePropsPanel = "UseGamePropsPanel";
  // NetworkAlert takes its Name from here, so a new text reaches its HidePanel call as well.
  static constexpr const char* NoNetworkAlertView = "NoNetworkAlertView";
  static constexpr const char* ExchangePanel = "ExchangePanel";
  static constexpr const char* ActivityPanel = "ActivityPanel";
  static constexpr const char* LotteryPanel = "LotteryPanel";
  static constexpr const char* PopAdPanel = "PopAdPanel";
  static constexpr const char* GifPanel = "GifPanel";
  static constexpr const char* SkipCGPanel = "SkipCGPanel";
  static constexpr const char* UpdateNicknamePanel = "UpdateNicknamePanel";
  static constexpr const char* BuyDiamondTipOnResurrection6 = "BuyDiamondTipOnResurrection6Panel";
  static constexpr const char* BuyDiamondTipOnResurrection12 = "BuyDiamondTipOnResurrection12Panel";
  static constexpr const char* ToyExchangePanel = "ToyExchangePanel";
  static constexpr const char* RideChoosePanel = "RideChoosePanel";
  static constexpr const char* PetChoosePanel = "PetChoosePanel";
  // A second name for the same text. LoadPKGameScene must stay declared above it, since a static
  // member's initializer sees only earlier members.
  static constexpr const char* PKLoadingPanelName = LoadPKGameScene;
  static constexpr const char* RoleChoosePanel = "RolesPanel";
  static constexpr const char* LoadingAllPetAssetPanel = "LoadingAllPetAssetPanel";
  static constexpr const char* TaskPanel = "QuorleTaskPanel";
  // One more panel, despite the bare name: PanelNames::Name gives "QuorlePetAtlasPanel", and has
  // nothing to do with the Name of a panel class.
  static constexpr const char* Name = "QuorlePetAtlasPanel";
  static constexpr const char* RetreatPanel = "GameRetreatPanel";
};
