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
struct UIContiner;

/// From the scripts' pixels to points.
namespace util {

Point convertFromRetinaDisplay(float x, float y);
/// How much larger the window is than the 480 points of the design.
float diffWindowScale();
/// A script may come from a machine with other slashes.
std::string replacePath(std::string path);

}  // namespace util

/// Makes what stands in a script. Null when the element is missing; one that a screen asks for by its id is there
/// without its picture too.
namespace uiutil {

cZupSprite* SpriteZupWithResource(const SpriteResource* element);
ProgressTimer* progressTimerWithResource(const SpriteResource* element);
cUIButton* createSpriteButton(const SpriteResource* element, const std::string& caption, int fontSize, Color color);
cUIButtonAction* createSpriteButtonAction(const SpriteResource* element, const std::string& caption, int fontSize,
                                          Color color);
cUIButtonTab* CreateSpriteTabButton(const SpriteResource* element);

// What no script knows: its anchor comes to stand at that point of the parent.
cZupSprite* addPicture(Node& parent, const std::string& image, const std::string& folder, Point at, int z = 0);
Label* addText(Node& parent, const std::string& text, int fontSize, Color color, Point at,
               Point anchor = {0.5f, 0.5f}, int z = 0);
/// One line of several colours, its middle there.
void addLine(Node& parent, const std::vector<std::pair<std::string, Color>>& pieces, int fontSize, Point at,
             int z = 0);
/// A line that is too wide becomes smaller, and is cut where nobody could read it any more. Numbers stay whole.
void fitText(Label* text, float width);

/// What the light behind a success does: it rocks from side to side, and swells.
Action* shine();

}  // namespace uiutil
