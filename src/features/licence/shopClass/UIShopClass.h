#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class UICustomAlterScroll;
class UIShopClassDP;
struct ShopClassData;

/// Shows the progress of the shop as a road. The class of a shop rises with the player's level, and the road has a
/// section for each class, with a column for each level. A new service may stand between two classes. The player's
/// mark and the friends stand at their levels. When the player has reached a new level, the mark walks there.
class UIShopClass : public UIBase {
 public:
  static constexpr int screenState = inFront::shopClasses;

  static UIShopClass* create(int level, bool hasLevelledUp) { return new UIShopClass(level, hasLevelledUp); }

  /// Moves the mark to the player's level. Call this after the pop-up about a new service, if there is one.
  void walkToLevel();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;  // called when the screen has slid in

 private:
  UIShopClass(int level, bool hasLevelledUp);
  void addRoad();
  /// The class that the shop has just completed, if a new service follows it. Otherwise null.
  const ShopClassData* classBeforeNewService() const;
  void onMarkArrived();

  const int level_;  // a copy, because the player's level may rise meanwhile
  const bool hasLevelledUp_;
  const bool hasReachedNewClass_;  // the new level is the first one of a class
  int playerSectionIndex_ = 0;     // the index of the section with the player's class
  Ptr<UICustomAlterScroll> road_;
  Ptr<UIShopClassDP> playerSection_;
};

/// Whether this screen can be opened now for a player of that level.
bool canOpenShopClass(int level);
/// Opens the screen. If `hasLevelledUp` is true, the player's mark walks to the new level. `newLevel` is that level,
/// or 0 for the player's current level.
void onStartShopClass(bool hasLevelledUp, int newLevel = 0);
