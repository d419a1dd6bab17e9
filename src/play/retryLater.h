#pragma once

/// Calls `sendRequest` some seconds later, usually to repeat a failed request whose data the game needs. The first
/// attempt comes after 5 seconds. Each further attempt waits twice as long as the last one, up to a minute. While the
/// player visits a friend, nothing is sent. When the player leaves for the title, the request is forgotten.
void retryLater(void (*sendRequest)());
