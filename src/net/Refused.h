#pragma once

/// Why the game server refuses whatever it is asked for. Its other codes mean something to one request.
namespace refused {

enum Code { playedElsewhere = 6, maintenance = 98 };

}  // namespace refused
