#pragma once

/// Calls `sendRequest` some seconds later, usually to repeat a failed request whose data the game needs. Each
/// further attempt waits twice as long, up to a minute. During a visit to a friend it waits until the player is home
/// again. It stops when the player leaves for the title.
void retryLater(void (*sendRequest)());
