#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/Geometry.h"

class Action;
class cUIButton;
class cUIButtonAction;
class cUIButtonTab;
class cZupSprite;
class Label;
class Node;
class CircularGauge;
struct SpriteResource;

/// Conversions for layout scripts.
namespace util {

/// Converts a position from the pixels of the scripts to points.
Point convertFromRetinaDisplay(float x, float y);
/// The width of the window, divided by the 480 points for which the screens were designed.
float diffWindowScale();
/// Replaces each "\" with "/", because scripts may contain Windows paths.
std::string replacePath(std::string path);

}  // namespace util

/// Creates nodes from the elements of a layout script. The functions return null if `element` is null. A sprite with
/// an id is created even if its picture is missing, because the screen needs it.
namespace uiutil {

cZupSprite* SpriteZupWithResource(const SpriteResource* element);
/// Creates a round gauge (engine/CircularGauge.h).
CircularGauge* progressTimerWithResource(const SpriteResource* element);
cUIButton* createSpriteButton(const SpriteResource* element, const std::string& caption, int fontSize, Color color);
cUIButtonAction* createSpriteButtonAction(const SpriteResource* element, const std::string& caption, int fontSize,
                                          Color color);
cUIButtonTab* CreateSpriteTabButton(const SpriteResource* element);

// These functions are for pictures and texts that aren't in a script. Each position is that of the anchor, in the
// parent's coordinates.
cZupSprite* addPicture(Node& parent, const std::string& image, const std::string& folder, Point picturePosition,
                       int z = 0);
Label* addText(Node& parent, const std::string& text, int fontSize, Color color, Point textPosition,
               Point anchor = {0.5f, 0.5f}, int z = 0);
/// Adds one line of text with several colours. `middle` is the position of the middle of the line.
void addTextLine(Node& parent, const std::vector<std::pair<std::string, Color>>& pieces, int fontSize, Point middle,
                 int z = 0);
/// Makes the text of the label smaller if it is wider than `maxWidth` points. If it would be too small to read then,
/// the text is shortened as well. Numbers are never shortened.
void fitText(Label* label, float maxWidth);

/// Returns an animation that draws attention to something good, such as a reward: the picture swings from side to
/// side and becomes larger.
Action* createSwingAnimation();

}  // namespace uiutil
