#pragma once

#include <optional>

#include "engine/Scene.h"
#include "src/data/PlayState.h"
#include "src/play/hud/HudButtons.h"

class HudFigures;
class HudMenu;
class HudParts;
class TopPanels;
class UIMain;

/// The HUD over the shop: what the player has on top, the main menu below. It follows the game by itself: its numbers
/// are those of the player, and what of it is to be seen depends on what is in front of him (HudParts.h). Screens
/// have nothing to hide, to show or to refresh here.
class GameSceneUI : public Layer {
 public:
  static constexpr int sceneTag = 1;

  GameSceneUI();
  ~GameSceneUI() override;
  void onEnter() override;

  void openMenu(PlayState::Menu menu);
  void closeMenu() { openMenu(PlayState::noMenu); }

  /// A service for which the shop has furniture, but no clerk: 1 hair, 2 make-up, 3 nails.
  void showPlayInfoUI(int service);
  void showVisitCntInfoUI();
  void showShopClassInfoUI();
  /// The button of something that goes on for a while, at its right side.
  void addIcon(Node* icon);

  /// A shop is there: the top bar and the main buttons slide to their places.
  void startAction();
  void ShowBpOrderState();
  /// Once a frame, which it sees to itself.
  void update();

  /// A tap on the shop that nobody else took closes what is open.
  void touchEnded(Point window);
  using Layer::touchEnded;

 private:
  void follow();
  void makeRoom(bool isFree);
  void showTrainingPopup();

  HudButtons buttons_;
  Ptr<HudParts> parts_;
  Ptr<UIMain> main_;
  Ptr<HudFigures> figures_;
  Ptr<TopPanels> panels_;
  Ptr<HudMenu> subMenu_, decorationMenu_, licenceMenu_;
  std::optional<bool> isFree_;  // the shop, of everything that is open over it
};
