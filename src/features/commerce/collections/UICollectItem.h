#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

class UICollectItemDP;
class WaterTower;

/// The screen of a running collection: how much the player has collected, and up to six pieces of furniture that the
/// player can get for it. The arrows lead to the other running collections.
class UICollectItem : public UIBase {
 public:
  static constexpr int sceneTag = inFront::collections;

  /// Null when there is no such collection.
  static UICollectItem* create(int collectionNumber);

  /// Shows the current amount, and which rewards the player can get for it.
  void loadBox();
  /// Opens the list of friends whom the player can ask for more.
  void popAddRequest();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;

 private:
  explicit UICollectItem(const CollectData& collection);

  void addOwnPicture(const std::string& id, const std::string& file);
  void addInviteButton(const std::string& id);
  void addArrow(const std::string& id, const CollectData* target, void (UICollectItem::*onTapped)());
  void addTexts();
  void onInvite();
  void onPrevious() { openCollection(*previousCollection_, Side::left); }
  void onNext() { openCollection(*nextCollection_, Side::right); }
  void openCollection(const CollectData& other, Side from);

  const CollectData& collection_;
  const CollectData* previousCollection_ = nullptr;
  const CollectData* nextCollection_ = nullptr;
  Ptr<WaterTower> tower_;
  std::vector<Ptr<UICollectItemDP>> rewardCards_;
};
