#pragma once

/// Why the game server refuses whatever it is asked for. Its other codes mean something to one request.
///
/// `playedElsewhere` ends the game when it answers "init" or "saveactivity". Elsewhere it may be a request's own
/// code: it ends the game only when two different requests in a row are refused with it.
namespace refused {

enum Code { playedElsewhere = 6, maintenance = 98 };

}  // namespace refused
