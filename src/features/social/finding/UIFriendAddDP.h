#pragma once

#include "src/features/social/finding/FriendCard.h"

struct CollectData;

/// The card of a friend from the messenger. Those who play can be added as friends, and others can be invited. If the
/// screen was opened from a collection, the player asks them for things instead.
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
  /// What the player gets for asking this person. The amount depends on the kind of friend. MessengerNotes::m_msgKind
  /// has the same kinds.
  struct Gift {
    enum Kind { forFriendWithoutGame = 1, forPlayer, forAbsentFriend, forLongAbsentFriend };
    Kind kind;
    int count;
  };
  Gift gift() const;

  bool isWithoutGame() const { return friendKind_ == tFriendInfo::messenger; }
  bool isBlocked() const;
  bool canBeWrittenTo() const;
  void addGift();

  const int friendKind_;  // a copy, because nKind changes when the person becomes a friend
  const CollectData* const collection_;
};
