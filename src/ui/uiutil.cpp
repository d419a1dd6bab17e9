#include "src/ui/uiutil.h"

#include <algorithm>
#include <bit>

#include "engine/Actions.h"
#include "engine/CircularGauge.h"
#include "engine/Director.h"
#include "engine/Fonts.h"
#include "engine/Label.h"
#include "engine/Utf8.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/ui/UIScript.h"
#include "src/ui/cUIButton.h"
#include "src/ui/cZupSprite.h"

namespace {

/// Whether a pixel in the scripts is a whole point and not half of one. Never true at present, because the window
/// always has 960 x 640 pixels.
bool pixelsArePoints() {
  constexpr float longSideOfTablet = 1024;  // pixels
  const Size window = director::windowSizeInPixels();
  return window.width == longSideOfTablet || window.height == longSideOfTablet;
}

/// Replaces line breaks and other control characters with spaces. Names of other players may contain them.
std::string withoutLineBreaks(std::string text) {
  for (char& c : text)
    if (static_cast<unsigned char>(c) < ' ') c = ' ';
  return text;
}

bool isNumber(const std::string& text) { return text.find_first_not_of("0123456789.,+-/%") == std::string::npos; }

/// Returns the longest beginning of the text that fits together with "…". Finds its length with a binary search.
template <class Fits>
std::string shortened(const std::string& text, Fits fits) {
  size_t bytes = 0;
  for (size_t step = std::bit_floor(text.size()); step > 0; step /= 2)
    if (fits(utf8::truncatedWithDots(text, bytes + step))) bytes += step;
  return utf8::truncatedWithDots(text, bytes);
}

template <class Button, class... Arguments>
Button* createButton(const SpriteResource* element, const Arguments&... arguments) {
  if (!element) return nullptr;
  auto* button = new Button(element->image, arguments...);
  button->setAnchor({0, 0});
  button->setPosition(element->position);
  return button;
}

}  // namespace

Point util::convertFromRetinaDisplay(float x, float y) { return Point{x, y} * (pixelsArePoints() ? 1 : 0.5f); }

float util::diffWindowScale() { return director::windowSize().width / 480; }

std::string util::replacePath(std::string path) {
  std::replace(path.begin(), path.end(), '\\', '/');
  return path;
}

cZupSprite* uiutil::SpriteZupWithResource(const SpriteResource* element) {
  if (!element) return nullptr;
  Texture* picture = element->image.empty() ? nullptr : ZupUtility::initTexture(element->image);
  if (!picture && element->id.empty()) return nullptr;
  auto* sprite = new cZupSprite(picture);
  sprite->setPosition(element->position);
  sprite->setAnchor({0, 0});
  return sprite;
}

CircularGauge* uiutil::progressTimerWithResource(const SpriteResource* element) {
  CircularGauge* progressSprite = element ? ZupUtility::progressWithFile(element->image) : nullptr;
  if (progressSprite)
    progressSprite->setPosition(element->position +
                                Point{progressSprite->size().width / 2, progressSprite->size().height / 2});
  return progressSprite;
}

cUIButton* uiutil::createSpriteButton(const SpriteResource* element, const std::string& caption, int fontSize,
                                      Color color) {
  return createButton<cUIButton>(element, caption, fontSize, color);
}

cUIButtonAction* uiutil::createSpriteButtonAction(const SpriteResource* element, const std::string& caption,
                                                  int fontSize, Color color) {
  return createButton<cUIButtonAction>(element, caption, fontSize, color);
}

cUIButtonTab* uiutil::CreateSpriteTabButton(const SpriteResource* element) {
  return createButton<cUIButtonTab>(element);
}

cZupSprite* uiutil::addPicture(Node& parent, const std::string& image, const std::string& folder,
                               Point picturePosition, int z) {
  auto* picture = new cZupSprite(ZupUtility::initTexture(image, folder));
  picture->setPosition(picturePosition);
  parent.addChild(picture, z);
  return picture;
}

Label* uiutil::addText(Node& parent, const std::string& text, int fontSize, Color color, Point textPosition,
                       Point anchor, int z) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), color);
  label->setPosition(textPosition);
  label->setAnchor(anchor);
  parent.addChild(label, z);
  return label;
}

void uiutil::addTextLine(Node& parent, const std::vector<std::pair<std::string, Color>>& pieces, int fontSize,
                         Point middle, int z) {
  auto* line = new Node;
  float width = 0;
  for (const auto& [text, color] : pieces)
    width += addText(*line, text, fontSize, color, {width, 0}, {0, 0.5f})->size().width;
  line->setPosition(middle - Point{width / 2, 0});
  parent.addChild(line, z);
}

void uiutil::fitText(Label* label, float maxWidth) {
  constexpr float smallestFontSize = Label::minReadableSize * pixelsPerPoint;
  // Whether the text fits at the smallest size that can still be read.
  const auto fits = [&](const std::string& part) {
    return fonts::textWidth(fontFile, smallestFontSize, part) <= maxWidth * pixelsPerPoint;
  };
  const std::string text = withoutLineBreaks(label->text());
  label->setText(isNumber(text) || fits(text) ? text : shortened(text, fits));
  label->setScale(maxWidth / std::max(label->size().width, maxWidth));
}

Action* uiutil::createSwingAnimation() {
  using namespace actions;
  constexpr float seconds = 0.1f;
  return sequence({rotateTo(seconds, -15), rotateTo(seconds, 13), rotateTo(seconds, -11), scaleTo(seconds, 1.3f),
                   rotateTo(seconds, -7), rotateTo(seconds, 5), rotateTo(seconds, -3)});
}
