#pragma once

/// Saves what the player earns in play: gold, experience, beauty products and hearts. Small gains are collected and
/// sent to the server together. Screens where the player can spend something open only after such a save
/// (Screen::open).
namespace ZupSendDataUser {

/// Adds gains to the next save. `saveNow` starts that save at once, unless an earlier one is still running.
void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
/// Sends the collected gains to the server. Does nothing while a save is already running.
void callSaveActivityToServer();
/// Requests all of the player's totals. The reply to a save contains them, so this starts a save even without gains.
void requestTotals();
/// Whether a screen is waiting for a save before it opens. Don't open anything else meanwhile.
bool isScreenWaitingForSave();
/// Saves before the player returns to the title, where the reply will not be handled any more.
void saveBeforeTitle();
/// Saves when the application goes to the background. The phone may end it there without notice, and the gains that
/// are stored on this device become unreadable when the player continues on another device.
void saveForBackground();
/// Whether gains are stored on this device that were not saved yet. Sets missing or damaged entries to 0 first.
bool callSaveDataValueZore();

}  // namespace ZupSendDataUser
