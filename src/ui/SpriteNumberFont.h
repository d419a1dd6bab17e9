#pragma once

#include "engine/Node.h"

/// A number drawn with one picture a digit, and commas between the thousands.
class SpriteNumberFont : public Node {
 public:
  enum eNUMBER_FONT {
    level,
    levelToo,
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
  /// Where the number stands: it begins at the node's place, has its middle there, or ends there.
  enum tSpriteNumberRange { begins, centred, ends };

  SpriteNumberFont(int number, eNUMBER_FONT font, float spacing, tSpriteNumberRange range);
  /// Null below 0.
  static SpriteNumberFont* createNumberSprite(int number, eNUMBER_FONT font, float spacing, tSpriteNumberRange range);

  /// Shows nothing below 0.
  void setNumber(int number);
  int getNumberWidth() const;

 private:
  float addComma(float x);
  float widthOfCommas() const;
  float startX() const;

  eNUMBER_FONT font_;
  float spacing_;
  tSpriteNumberRange range_;
  float digitWidth_ = 0, commaWidth_ = 0;
  int digits_ = 0;
};
