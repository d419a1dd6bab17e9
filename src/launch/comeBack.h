#pragma once

/// The player is back from elsewhere: whether he is still signed in decides what he finds.
void comeBack();
