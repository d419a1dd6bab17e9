#pragma once

#include "content/sound/Sound.h"

/// Returns the music that is played in the shop. Its end leads back to its beginning, so it can be repeated.
Sound music();
