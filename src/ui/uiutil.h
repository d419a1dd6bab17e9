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
class ProgressTimer;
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
ProgressTimer* progressTimerWithResource(const SpriteResource* element);
cUIButton* createSpriteButton(const SpriteResource* element, const std::string& caption, int fontSize, Color color);
cUIButtonAction* createSpriteButtonAction(const SpriteResource* element, const std::string& caption, int fontSize,
                                          Color color);
cUIButtonTab* CreateSpriteTabButton(const SpriteResource* element);

// For pictures and texts that aren't in a script. `at` is the position of their anchor in the parent.
cZupSprite* addPicture(Node& parent, const std::string& image, const std::string& folder, Point at, int z = 0);
Label* addText(Node& parent, const std::string& text, int fontSize, Color color, Point at,
               Point anchor = {0.5f, 0.5f}, int z = 0);
/// Adds one line of text with several colours. `at` is the position of its middle.
void addLine(Node& parent, const std::vector<std::pair<std::string, Color>>& pieces, int fontSize, Point at,
             int z = 0);
/// Makes a text fit into this width. It becomes smaller, and is shortened if it would be too small to read. Numbers
/// are never shortened.
void fitText(Label* text, float width);

/// Returns the animation of the light behind good news: it swings from side to side and becomes larger.
Action* createShineAnimation();

}  // namespace uiutil
