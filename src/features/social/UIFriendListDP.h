#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// Somebody's card in the friend list: his face, name and level, and what can be done at his shop today.
class UIFriendListDP : public cUIScrollitem {
 public:
  static constexpr float width = 73, height = 78;

  /// With a cross when a tap parts the player from him.
  UIFriendListDP(const Friend& person, bool hasCross) : person_(person), hasCross_(hasCross) {}

  tFriendInfo& person() const { return *person_; }
  bool hasCross() const { return hasCross_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

  /// The badge whose picture stands there gets its number.
  static void addLevel(Node& card, int level, Point badge);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isFriend() const {
    return person_->nKind != tFriendInfo::request && person_->nKind != tFriendInfo::recommended;
  }
  const char* frame() const;
  bool shows(const std::string& element) const;

  const Friend person_;
  const bool hasCross_;
  std::string mark_;
};
