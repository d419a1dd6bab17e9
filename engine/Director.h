#pragma once

#include "engine/Geometry.h"
#include "engine/Pixels.h"

class Node;
class Scene;

/// Runs one scene at a time, such as the title screen or the shop.
namespace director {

void runFirstScene(Scene* scene);
/// Shows another scene when the frame ends; until then the running scene is the old one.
void changeSceneTo(Scene* scene);
Scene* runningScene();

/// Sets a node that is drawn over every scene without being part of it. New touches are offered to this node first.
/// Null removes the node.
void setOverlay(Node* overlay);
Node* overlay();

/// While paused, timers and actions don't run, but frames are still drawn.
void pause();
void resume();
bool isPaused();

/// Asks the application to end; the current frame is finished first.
void end();
bool hasEnded();

void setFrameInterval(double seconds);
double frameInterval();

/// Always 480 x 320 points. The game is scaled to the real window and keeps its proportions.
Size windowSize();
/// Always 960 x 640, because images have two pixels per point.
Size windowSizeInPixels();
/// The vertical scale of the picture. It is always 1, but some screens are prepared for devices that squeeze the
/// picture.
float screenScaleY();

/// Updates actions and timers, then changes the scene if changeSceneTo() was called, and destroys all objects that no
/// Ptr holds.
void advance(float seconds);
/// Draws the running scene and the overlay into the window.
void draw();
/// Returns a picture of the running scene with the overlay, 960 x 640 pixels.
Pixels renderPicture();
/// Removes the running scene and the overlay.
void clearStage();

}  // namespace director
