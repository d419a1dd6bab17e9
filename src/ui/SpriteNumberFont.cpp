#include "src/ui/SpriteNumberFont.h"

#include <algorithm>
#include <array>

#include "src/app/Text.h"
#include "src/ui/cZupSprite.h"

namespace {

/// In the order of eNUMBER_FONT. "%c" stands for the digit, or for the word "comma".
constexpr std::array digitPictures = {"UI_Resources/lv_n_%c",
                                      "UI_Resources/lv_n_%c",
                                      "UI_Resources/lv_i_%c",
                                      "UI_Resources/lv_s_%c",
                                      "UI_Resources/xp_%c",
                                      "UI_Resources/bm%c",
                                      "UI_Resources/bmNum_%c",
                                      "UI_Resources/gold_%c",
                                      "UI_Resources/cash_%c",
                                      "UI_Resources/shopclass_num_%c-hd",
                                      "UI_social/NewImages/pirko_friend_num%c-hd",
                                      "UI_Resources/Image_UI_LevelUpNew/%c-hd"};

/// Creates the sprite of a digit, or of the comma if `symbol` is "comma". Returns null if there is no such font or no
/// such picture.
cZupSprite* createSymbolSprite(SpriteNumberFont::eNUMBER_FONT font, const std::string& symbol) {
  if (font < 0 || static_cast<size_t>(font) >= digitPictures.size()) return nullptr;
  std::string name = digitPictures[font];
  name.replace(name.find("%c"), 2, symbol);
  return ZupUtility::initZupSprite(name, "");
}
cZupSprite* createDigitSprite(SpriteNumberFont::eNUMBER_FONT font, char digit) {
  return createSymbolSprite(font, {digit});
}

}  // namespace

SpriteNumberFont::SpriteNumberFont(int number, eNUMBER_FONT font, float spacing, tSpriteNumberRange alignment)
    : font_(font), spacing_(spacing), alignment_(alignment) {
  // The width of a number is calculated as if all digits were as wide as the 0.
  if (const cZupSprite* zero = createDigitSprite(font, '0')) digitWidth_ = zero->size().width;
  if (createSymbolSprite(font, "comma")) commaWidth_ = digitWidth_ / 4;
  setNumber(number);
}

SpriteNumberFont* SpriteNumberFont::createNumberSprite(int number, eNUMBER_FONT font, float spacing,
                                                       tSpriteNumberRange alignment) {
  return number < 0 ? nullptr : new SpriteNumberFont(number, font, spacing, alignment);
}

void SpriteNumberFont::setNumber(int number) {
  removeAllChildren();
  // The digits have no width if the pictures of this font are missing.
  const std::string digits = number < 0 || digitWidth_ == 0 ? "" : IntToStr(number);
  digitCount_ = static_cast<int>(digits.size());
  float x = startX();
  for (int i = 0; i < digitCount_; ++i) {
    cZupSprite* sprite = createDigitSprite(font_, digits[i]);
    if (!sprite) continue;
    sprite->setAnchor({0, 0});
    sprite->setPosition({x, 0});
    addChild(sprite);
    x += sprite->size().width + spacing_;
    // A comma follows if the number of remaining digits is a multiple of three.
    if (i + 1 < digitCount_ && (digitCount_ - 1 - i) % 3 == 0) x += addComma(x - spacing_ / 2);
  }
}

/// Adds a comma at the bottom, between two digits. Returns how much further apart the digits have to be.
float SpriteNumberFont::addComma(float x) {
  if (cZupSprite* comma = createSymbolSprite(font_, "comma")) {
    comma->setAnchor({0.5f, 0});
    comma->setPosition({x + commaWidth_ / 2, 0});
    addChild(comma, 1);
  }
  return commaWidth_;
}

float SpriteNumberFont::widthOfCommas() const {
  return commaWidth_ * static_cast<float>(std::max(digitCount_ - 1, 0) / 3);
}

float SpriteNumberFont::startX() const {
  const auto digits = static_cast<float>(digitCount_);
  // Subtracts the whole spacing instead of half of it, so a number with a spacing isn't quite in the middle.
  // Correcting this would move numbers on existing screens.
  if (alignment_ == centred) return -(spacing_ + digitWidth_ / 2) * digits - widthOfCommas() / 2;
  return alignment_ == rightAligned ? -(digitWidth_ + spacing_) * digits - widthOfCommas() : 0;
}

int SpriteNumberFont::getNumberWidth() const {
  const float width = (digitWidth_ + spacing_) * static_cast<float>(digitCount_) + widthOfCommas();
  return static_cast<int>(alignment_ == leftAligned ? width : startX());
}
