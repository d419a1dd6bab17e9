#pragma once

/// How fast a tour is played. Once a pace is set the machine's clock doesn't count any more: every frame is as long
/// as that many, and comes as soon as it can; while servers are asked it hardly goes on. So a slow machine plays the
/// same game as a fast one.
namespace pace {

void set(double factor);
/// Before each frame. The sandbox's clock follows.
void beginFrame();

}  // namespace pace
