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
  static constexpr int sceneTag = inFront::shopClasses;

  static UIShopClass* create(int level, bool hasRisen) { return new UIShopClass(level, hasRisen); }

  /// Moves the mark to the player's level. If there is a new service, the pop-up about it comes first.
  void walk();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;

 private:
  UIShopClass(int level, bool hasRisen);
  void addRoad();
  /// The class that the shop has just completed, if a new service follows it. Otherwise null.
  const ShopClassData* newService() const;
  void celebrate();

  const int level_;  // a copy, because the player's level may rise meanwhile
  const bool hasRisen_;
  const bool hasLeftClass_;
  int current_ = 0;  // index in the list
  Ptr<UICustomAlterScroll> road_;
  Ptr<UIShopClassDP> home_;  // the player's class
};

/// Whether this screen can be opened now for a player of that level.
bool opensShopClass(int level);
void onStartShopClass(bool hasRisen, int newLevel = 0);
