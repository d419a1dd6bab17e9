#pragma once

#include <functional>

class Node;

/// Popups lie over each other and over the screen that was in front. Each remembers the state it covers, and
/// whichever way it goes, that state is in front again; a popup that still lies over it covers the same from then on.
/// While a popup is there it alone hears touches.
namespace popups {

/// Adds the popup to the play scene, over those that are there, and puts its state in front. Where there is no play
/// scene it goes to the running one.
void open(Node* popup, int state, int z, int tag);

/// For a window of another kind, such as the title's: it alone hears touches, but for the popups that lie over it.
void setModalBeneath(Node* window);

/// What comes by itself waits until the player is at nothing but his own shop, and goes with the play scene.
void whenShopIsPlain(const std::function<void()>& show);

/// Whether another lies over it.
bool isCovered(const Node* popup);
/// The state beneath it.
int covered(const Node* popup);
/// The state beneath them all, or just the one in front.
int beneath();
/// The screen beneath them all is another one from now on. False when no popup is there.
bool cover(int state);

/// Takes the popup away and brings back what it covered.
void close(Node* popup);
void closeAll();

}  // namespace popups
