#pragma once

#include <optional>

#include "engine/Scene.h"
#include "src/data/PlayState.h"
#include "src/play/hud/HudButtons.h"

class HudNumbers;
class HudMenu;
class HudParts;
class TopPanels;
class UIMain;

/// The HUD over the shop, with the player's money and other totals at the top, and the main menu at the bottom. The
/// HUD updates itself: its numbers follow the player's totals, and HudParts.h decides which parts are visible. So
/// other code needn't hide, show or update anything here.
class GameSceneUI : public Layer {
 public:
  static constexpr int screenState = 1;  // the tag by which callIfOpen() finds this node

  GameSceneUI();
  ~GameSceneUI() override;
  void onEnter() override;

  /// Opens this menu and closes any other. `noMenu` only closes.
  void openMenu(PlayState::Menu menu);
  void closeMenu() { openMenu(PlayState::noMenu); }

  /// Recommends hiring a clerk for a service that has furniture but no clerk. `service` is 1 for hair, 2 for make-up
  /// and 3 for nails.
  void showPlayInfoUI(int service);
  /// Shows how many players have visited the shop today.
  void showVisitCntInfoUI();
  void showShopClassInfoUI();
  /// Adds a button that the HUD shows for some time only, such as the one for a recommendation.
  void addTemporaryButton(Node* button);

  /// Call this when a shop has opened. In the player's own shop, the top bar and the main buttons slide in.
  void startAction();
  /// Updates the signs over the cabinets (CabinetSigns.h).
  void ShowBpOrderState();
  void update();

  /// Closes what is open in the HUD, after a tap on the shop that nothing else has accepted.
  void touchEnded(Point windowPoint);
  using Layer::touchEnded;

 private:
  void updateContents();
  void setEdgeWidgetsVisible(bool areVisible);
  void showTrainingPopup();

  HudButtons buttons_;
  Ptr<HudParts> parts_;
  Ptr<UIMain> mainWidgets_;
  Ptr<HudNumbers> numbers_;
  Ptr<TopPanels> panels_;
  Ptr<HudMenu> mainMenu_, decorationMenu_, licenceMenu_;
  std::optional<bool> isShopUncovered_;  // nullopt before the first update
};
