#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

class UICollectItemDP;
class CollectionGauge;

/// The screen of a collection event. The player asks friends for things of one kind, and exchanges them for up to six
/// pieces of furniture. The arrows lead to the other collections that are running.
class UICollectItem : public UIBase {
 public:
  static constexpr int screenState = inFront::collections;

  /// Returns null if there is no such collection.
  static UICollectItem* create(int collectionNumber);

  /// Shows how many things the player has collected, and which rewards they are enough for.
  void loadBox();
  /// Opens the list of friends whom the player can ask for things.
  void popAddRequest();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;

 private:
  explicit UICollectItem(const CollectData& collection);

  void addCollectionPicture(const std::string& id, const std::string& file);
  void addAskFriendsButton(const std::string& id);
  void addArrow(const std::string& id, const CollectData* target, void (UICollectItem::*onTapped)());
  void addTexts();
  void onAskFriends();
  void openPreviousCollection() { openCollection(*previousCollection_, Side::left); }
  void openNextCollection() { openCollection(*nextCollection_, Side::right); }
  void openCollection(const CollectData& other, Side entrySide);

  const CollectData& collection_;
  const CollectData* previousCollection_ = nullptr;
  const CollectData* nextCollection_ = nullptr;
  Ptr<CollectionGauge> gauge_;
  std::vector<Ptr<UICollectItemDP>> rewardCards_;
};
