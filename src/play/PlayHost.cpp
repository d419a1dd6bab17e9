#include "src/play/PlayHost.h"

namespace {

PlayHost* host = nullptr;

}  // namespace

PlayHost::PlayHost() { host = this; }

PlayHost& PlayHost::current() { return *host; }
