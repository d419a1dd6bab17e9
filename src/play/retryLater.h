#pragma once

/// Calls `sendRequest` after 5 seconds, usually to repeat a failed request. If the request fails again, each wait is
/// twice as long as the last one, up to a minute. Nothing is sent while the player visits a friend. The request is
/// forgotten when the player leaves for the title.
void retryLater(void (*sendRequest)());
