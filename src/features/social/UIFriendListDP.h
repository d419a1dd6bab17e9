#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A person's card in the friend list: the photo, the name, the level, and a mark for what the player can do in this
/// person's shop today.
class UIFriendListDP : public cUIScrollitem {
 public:
  static constexpr float width = 73, height = 78;

  /// `removesOnTap`: a tap removes the person from the list. The card then has a cross.
  UIFriendListDP(const Friend& person, bool removesOnTap) : person_(person), removesOnTap_(removesOnTap) {}

  tFriendInfo& person() const { return *person_; }
  bool removesOnTap() const { return removesOnTap_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

  /// Writes the level on the badge at this position.
  static void addLevel(Node& card, int level, Point badgePosition);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isFriend() const { return person_->nKind == tFriendInfo::gameFriend; }
  const char* frameElementId() const;
  bool isElementShown(const std::string& id) const;

  const Friend person_;
  const bool removesOnTap_;
  /// The mark, or the button for adding somebody who isn't a friend. Empty if there is nothing to do in the friend's
  /// shop.
  std::string markElementId_;
};
