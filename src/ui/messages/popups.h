#pragma once

#include <functional>

class Node;

/// Pop-ups are in front of the screen, and of each other. Each pop-up remembers the state that it covers
/// (inFront::State). When it closes, this state is in front again. If another pop-up is still in front of it, that
/// one covers the state from then on. Only the last pop-up gets touches.
namespace popups {

/// Adds the pop-up to the play scene, in front of all others, and makes `state` (an inFront::State) the state in
/// front. Without a play scene, the pop-up is added to the running scene. `z` is the lowest z-order that the pop-up
/// may get.
void open(Node* popup, int state, int z, int tag);

/// For a window that isn't a pop-up, such as a message on the title. From now on, only this window and the pop-ups in
/// front of it get touches.
void setModalBehindPopups(Node* window);

/// Calls `show` as soon as the player is in his own shop and nothing else is open. This is for pop-ups that he hasn't
/// asked for. If the play scene ends before that, `show` isn't called.
void callWhenShopIsInFront(const std::function<void()>& show);

/// Whether another pop-up is in front of this one.
bool isCovered(const Node* popup);
/// The state that this pop-up covers.
int stateBehind(const Node* popup);
/// The state behind all pop-ups. If there are none, this is the state in front.
int stateBehindAllPopups();
/// Changes the state behind all pop-ups. Returns false if there are none.
bool setStateBehindAllPopups(int state);

/// Removes the pop-up. The state that it has covered is in front again.
void close(Node* popup);
void closeAll();

}  // namespace popups
