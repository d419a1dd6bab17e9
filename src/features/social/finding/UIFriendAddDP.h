#pragma once

#include "src/features/social/finding/FriendCard.h"

struct CollectData;

/// The card of a friend from the messenger. Friends who play this game can be added, and others can be invited. If
/// the screen was opened from a collection, the player asks them for things instead.
class UIFriendAddDP : public FriendCard {
 public:
  static constexpr float width = 159, cardHeight = 68;

  /// `collection` is null if the player wants to add or invite the person.
  UIFriendAddDP(const Friend& person, const CollectData* collection);

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return cardHeight; }
  void loadSprite() override;
  void onBtnAddFriend(const Callback<>& onSent) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// The things for the collection that the player gets for asking this person. Their number depends on `kind`, which
  /// says whom the player asks. It is stored in MessengerNotes::m_msgKind.
  struct Gift {
    enum Kind { friendWithoutGame = 1, activeFriend, absentFriend, longAbsentFriend };
    Kind kind;
    int count;
  };
  Gift gift() const;

  bool isWithoutGame() const { return friendKind_ == tFriendInfo::messenger; }
  bool refusesMessages() const;
  bool canUseButton() const;
  void showGift();

  const int friendKind_;  // a copy, because nKind changes when the person becomes a friend
  const CollectData* const collection_;
};
