#pragma once

#include <functional>

class Node;

/// Opens and closes pop-ups. Several can be open, one in front of the other. Only the one in front gets touches.
///
/// An inFront::State says what is in front of the player: the shop, a screen or a pop-up. Each pop-up remembers what
/// was in front when it opened. When the pop-up in front closes, the state that it has remembered is in front again.
/// When a pop-up behind another one closes, the one in front of it takes over the remembered state.
namespace popups {

/// Adds the pop-up to the play scene, in front of all others, and makes `state` (an inFront::State) the state in
/// front. Without a play scene, the pop-up is added to the running scene. `z` is the lowest z-order that the pop-up
/// may get, and `tag` its tag in the scene.
void open(Node* popup, int state, int z, int tag);

/// Call this for a window that isn't a pop-up, such as a message on the title screen. From then on, only this window
/// and the pop-ups get touches, and the pop-ups stay in front.
void setModalBehindPopups(Node* window);

/// Calls `show` as soon as the player's own shop is in front and nothing covers it. Use this for pop-ups that the
/// player hasn't asked for. If the play scene ends before that, `show` isn't called.
void callWhenShopIsInFront(const std::function<void()>& show);

bool isCovered(const Node* popup);
int stateBehind(const Node* popup);
/// The state behind all pop-ups. If there are none, this is the state in front.
int stateBehindAllPopups();
/// Returns false if no pop-up is open.
bool setStateBehindAllPopups(int state);

/// Removes the pop-up. If it was in front, the state behind it is in front again.
void close(Node* popup);
void closeAll();

}  // namespace popups
