#pragma once

#include "src/features/social/finding/FriendCard.h"

struct CollectData;

/// One of the messenger's friends. Who plays can become a friend of the game, others are invited; over a collection's
/// book he is asked for what it gathers.
class UIFriendAddDP : public FriendCard {
 public:
  static constexpr float width = 159, step = 68;

  /// Without a collection he is to become a friend.
  UIFriendAddDP(const Friend& person, const CollectData* collection);

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return step; }
  void loadSprite() override;
  void onBtnAddFriend(const Callback<>& written) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// What a request brings. The server goes by the number of the kind.
  struct Gift {
    enum Kind { ofNewcomer = 1, ofPlayer, ofMissed, ofLongMissed };
    Kind kind;
    int count;
  };
  Gift gift() const;

  bool isNewcomer() const { return kind_ == tFriendInfo::messenger; }
  bool isBlocked() const;
  bool canBeWrittenTo() const;
  void addGift();

  const int kind_;  // his kind in the store changes once he is a friend
  const CollectData* const collection_;
};
