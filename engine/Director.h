#pragma once

#include "engine/Geometry.h"
#include "engine/Pixels.h"

class Node;
class Scene;

/// Runs one scene at a time.
namespace director {

/// Shows the first scene.
void run(Scene* scene);
/// Shows another scene when the frame ends; until then the running scene is the old one.
void replace(Scene* scene);
Scene* runningScene();

/// Drawn over whatever scene runs, without being on its stage, and asked first about a finger that lands. Null takes
/// it away.
void setOverlay(Node* overlay);
Node* overlay();

/// While paused, time stands still for timers and actions; frames are still drawn.
void pause();
void resume();
bool isPaused();

/// Asks the application to end; the current frame is finished first.
void end();
bool hasEnded();

void setFrameInterval(double seconds);
double frameInterval();

/// 480 x 320, whatever the real window: the picture is scaled to it and keeps its shape.
Size windowSize();
/// 960 x 640: images are drawn at double resolution.
Size windowSizeInPixels();
/// How much the picture is squeezed from top to bottom to fit the screen; 1 when it is not.
float screenScaleY();

/// Lets time pass on the stage, then changes scenes if asked to and destroys what nobody holds.
void advance(float seconds);
void draw();
/// The running scene as it stands now, 960 x 640.
Pixels picture();
/// Takes the running scene off the stage for good.
void clearStage();

}  // namespace director
