#pragma once

/// The speed of a tour. After setSpeed(), the game doesn't use the machine's clock any more: each frame counts as
/// `factor` frames, and begins as soon as possible. While the game waits for a server, its clock hardly moves. So a
/// tour plays the same game on slow and fast machines.
namespace pace {

void setSpeed(double factor);
/// Has to be called before each frame. Also sets the clock of the sandbox's game server.
void beginFrame();

}  // namespace pace
