#pragma once

#include "src/features/social/finding/FriendCard.h"

/// Somebody found by his nickname. Only who is no friend yet, nor the player himself, can be added.
class UIFriendFindDp : public FriendCard {
 public:
  static constexpr float width = 464, step = 49;

  explicit UIFriendFindDp(const Friend& person);

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return step; }
  void loadSprite() override;
  void onBtnAddFriend(const Callback<>& written) override;

 protected:
  void createControl(const SpriteResource& element) override;
};
