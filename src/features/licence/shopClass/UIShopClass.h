#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class UICustomAlterScroll;
class UIShopClassDP;
struct ShopClassData;

/// The road that a shop rises by: the classes with their levels, the services between them, the player's own mark and
/// the friends who are as far. After a step up the mark walks on.
class UIShopClass : public UIBase {
 public:
  static constexpr int sceneTag = inFront::shopClasses;

  static UIShopClass* create(int level, bool hasRisen) { return new UIShopClass(level, hasRisen); }

  /// To the player's level. What follows the news of a new service.
  void walk();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;

 private:
  UIShopClass(int level, bool hasRisen);
  void addRoad();
  /// Null unless the last step has led out of a class that opens a service.
  const ShopClassData* newService() const;
  void celebrate();

  const int level_;  // the player may gain another one meanwhile
  const bool hasRisen_;
  const bool hasLeftClass_;
  int current_ = 0;  // among the list's boxes
  Ptr<UICustomAlterScroll> road_;
  Ptr<UIShopClassDP> home_;  // where the player is
};

/// Whether the road can be shown now, at that level.
bool opensShopClass(int level);
void onStartShopClass(bool hasRisen, int newLevel = 0);
