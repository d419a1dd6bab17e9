#pragma once

#include "content/sound/Sound.h"

/// What plays in the shop. Its end leads into its beginning.
Sound music();
