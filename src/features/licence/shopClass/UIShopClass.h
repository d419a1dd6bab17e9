#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class UICustomAlterScroll;
class UIShopClassDP;
struct ShopClassData;

/// Shows the progress of the shop as a road. On it are the shop classes with their levels, and the services that open
/// between them. A mark shows the player's level, and friends stand at theirs. After a new level, the mark walks on
/// to it.
class UIShopClass : public UIBase {
 public:
  static constexpr int screenState = inFront::shopClasses;

  static UIShopClass* create(int level, bool hasLevelledUp) { return new UIShopClass(level, hasLevelledUp); }

  /// Moves the mark to the player's level. Call this after the pop-up about a new service, if there is one.
  void walkToLevel();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;

 private:
  UIShopClass(int level, bool hasLevelledUp);
  void addRoad();
  /// The class that the shop has just completed, if a new service follows it. Otherwise null.
  const ShopClassData* classBeforeNewService() const;
  void onMarkArrived();

  const int level_;  // a copy, because the player's level may rise meanwhile
  const bool hasLevelledUp_;
  const bool hasNewClass_;
  int playerClassIndex_ = 0;  // which section of the road is the player's class
  Ptr<UICustomAlterScroll> road_;
  Ptr<UIShopClassDP> playerClass_;
};

/// Whether this screen can be opened now for a player of that level.
bool canOpenShopClass(int level);
/// Opens the screen. `newLevel` is the level that the player has just reached, or 0 for the current one.
void onStartShopClass(bool hasLevelledUp, int newLevel = 0);
