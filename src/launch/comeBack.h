#pragma once

/// When nobody has played for longer, the whole shop has to be cleaned.
constexpr int secondsUntilDirty = 7200;

/// The player is back from elsewhere: whether he is still signed in decides what he finds.
void comeBack();
