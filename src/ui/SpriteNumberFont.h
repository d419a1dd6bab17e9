#pragma once

#include "engine/Node.h"

/// A number that is drawn with one picture for each digit, and with commas between the thousands.
class SpriteNumberFont : public Node {
 public:
  /// Which pictures are used for the digits. The first two fonts use the same pictures.
  enum eNUMBER_FONT {
    level,
    levelDuplicate,
    levelIcon,
    levelSmall,
    experience,
    beautyProducts,
    beautyProductsLarge,
    gold,
    cash,
    shopClass,
    friendLevel,
    newLevel
  };
  /// What is at the position of the node: the beginning, the middle or the end of the number.
  enum tSpriteNumberRange { leftAligned, centred, rightAligned };

  SpriteNumberFont(int number, eNUMBER_FONT font, float spacing, tSpriteNumberRange alignment);
  /// Returns null if the number is negative.
  static SpriteNumberFont* createNumberSprite(int number, eNUMBER_FONT font, float spacing,
                                              tSpriteNumberRange alignment);

  /// Shows nothing if the number is negative.
  void setNumber(int number);
  /// In spite of its name, returns the width only if the number is aligned to the left. Otherwise returns the x
  /// coordinate of its first digit, which is negative.
  int getNumberWidth() const;

 private:
  float addComma(float x);
  float widthOfCommas() const;
  /// The x coordinate of the first digit.
  float startX() const;

  eNUMBER_FONT font_;
  float spacing_;
  tSpriteNumberRange alignment_;
  float digitWidth_ = 0, commaWidth_ = 0;
  int digitCount_ = 0;
};
