#pragma once

#include "src/features/social/finding/FriendCard.h"

/// The card of a person who was found by nickname. The button is grey for friends and for the player.
class UIFriendFindDp : public FriendCard {
 public:
  static constexpr float width = 464, cardHeight = 49;

  explicit UIFriendFindDp(const Friend& person);

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return cardHeight; }
  void loadSprite() override;
  void onBtnAddFriend(const Callback<>& onSent) override;

 protected:
  void createControl(const SpriteResource& element) override;
};
