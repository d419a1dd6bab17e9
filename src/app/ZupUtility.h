#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/app/Row.h"

class Node;
class Particles;
class CircularGauge;
class PaintedPicture;
class Sprite;
class SpriteBatch;
class Texture;

/// Small functions that many files need, grouped by the file that defines them. Other folders add functions of their
/// own to this namespace.
namespace ZupUtility {

// ZupUtilityText.cpp: texts and codes
/// Splits a text at each of the separator characters. Empty parts are left out.
std::vector<std::string> ArrayByString(const std::string& text, const std::string& separators);
/// Reads the number of a player type, from 30 to 37. Returns 0 for any other text. The game doesn't use these types.
int GetPlayerType(const std::string& text);
/// Converts a kind of clothes from the catalogue (CharacItemsData::Kinds) into the number that the server and the
/// dolls use for it (CzupCharacter::Slot).
int convertNumWithInput(int clothesKind);
/// Converts a doll's slot (CzupCharacter::Slot) into a kind of clothes from the catalogue. Mystery boxes state the
/// slot.
int convertNumWithMagicInput(int slot);

// ZupUtilityRows.cpp: the rows of tables. Numbers are read from the beginning of a value. The result is 0 if there is
// no number or no such key.
/// Returns the rows of a table file. If it is missing or damaged, there are no rows, and an error is logged.
Rows getListFromXml(const std::string& path);
/// Returns null if the row has no such key.
const std::string* valueForKey(const std::string& key, const Row& row);
std::string valueForKeyString(const std::string& key, const Row& row);
int valueForKeyInt(const std::string& key, const Row& row);
unsigned valueForKeyUInt(const std::string& key, const Row& row);
int64_t valueForKeyLongLong(const std::string& key, const Row& row);
float valueForKeyFloat(const std::string& key, const Row& row);
bool valueForKeyBool(const std::string& key, const Row& row);

// ZupUtilitySort.cpp
/// Sorts by "Level", highest first.
void drop7LeveSorting(Rows& rows);
/// Sorts by "Kind", lowest first.
void coodigame(Rows& rows);
/// Sorts by "Level", then by "LicenseNum", highest first.
void sewingSorting(Rows& rows);

// ZupUtilityTime.cpp: server times are texts of 12 digits, YYMMDDhhmmss, by the server's clock
/// The time since 1970, in milliseconds. Changing the device's clock while the game is running has no effect on it.
int64_t getCurrentTime();
/// Like getCurrentTime(), but in seconds.
int64_t getCurrentTimeSecond();
/// Converts a server time to seconds, to compare it with another one. The device's time zone doesn't matter. Returns
/// 0 if the text is too short.
int64_t calcTotalSec(const std::string& serverTime);
/// The seconds from the first server time to the second.
int calcDateTimeInterval(const std::string& first, const std::string& second);
/// The device's date as the tables write it, the number YYMMDD.
int getToday();

// ZupUtilityScene.cpp: the window
/// Always true: pictures have two pixels per point.
constexpr bool isRetinaDisplay() { return true; }
Size getScreenSize();
float getWindowSizeWidth();
float getWindowSizeHeight();
/// Registers a node for touches. engine/Touches.h explains the parameters.
void addTargetedDelegateSafely(Node* delegate, int priority, bool swallows);

// ZupUtilitySprites.cpp: pictures by name. If ".png" is missing at the end of a name, it is added. The variants for
// other files add ".jpg" or ".plist". If there is no such picture, the functions return null; progressWithFile()
// returns an empty sprite.
std::string getImageFileFullPath(const std::string& name);
std::string getImageFileFullPathJpg(const std::string& name);
std::string getPlistFileFullPath(const std::string& name);
/// These load a picture, unless it is already in memory.
Texture* initTexture(const std::string& name, const std::string& folder = "");
Texture* initTextureJpg(const std::string& name);
/// These load a picture and create a sprite that shows it.
Sprite* initSprite(const std::string& name, const std::string& folder = "");
Sprite* makeSprite(const std::string& name, const std::string& folder, Point position, Point anchor);
/// Loads a picture and creates a round gauge that shows a slice of it.
CircularGauge* progressWithFile(const std::string& name);
SpriteBatch* batchNodeWithFile(const std::string& name);
/// Loads a sheet of small pictures, like frames::addSheet(). Returns false if this fails.
bool addSpriteFrames(const std::string& name);
Particles* particleWithFile(const std::string& name);

// ZupUtilityRects.cpp: the areas of sprites. If the sprite is null, its area is empty and contains no point.
/// The area of the sprite, in the coordinates of its parent.
Rect getRect(const Node* sprite);
/// Like getRect() above, but if the width or the height of the sprite is below `minSide` points before scaling,
/// the area gets this width or height, around the same middle.
Rect getRect(const Node* sprite, float minSide);
/// Like getRect(), but on a device that squeezes the picture vertically, the area is moved towards the middle of the
/// screen, because the sprite appears there.
Rect getRectInScale(const Node* sprite);
/// The area of the node, counted from its own bottom-left corner, with this many points added on each side.
Rect getBoundingBox(const Node* node, float extraWidth, float extraHeight);
/// Whether the sprite is visible and contains this point. `point` is in the coordinates of the sprite's parent.
bool PtInRect(const Node* sprite, Point point);
/// Whether a point of the window is on the sprite, or at most 5 points beside it.
bool PtInRectToSpace(const Node* sprite, Point windowPoint);
/// Creates a node that shows an outline of the sprite, to be put behind it. `lineWidth` is in points.
PaintedPicture* createStroke(Sprite* sprite, float lineWidth, Color color, int opacity);

// ZupUtilityFiles.cpp: resources, by folder (with its leading "/") and file
bool isExistFile(const std::string& folder, const std::string& file);
/// Deletes the file. Returns whether there was one.
bool isExistFileDelete(const std::string& folder, const std::string& file);
std::string getResourceFilePath(const std::string& folder, const std::string& file);
/// Deletes the content of a folder. Returns false if there is no such folder.
bool removeDirectoryContents(const std::string& path);
/// Adds data to a CRC-32 checksum. `previous` is the checksum of the data before it, and 0 at the beginning.
uint32_t calcCRC(const void* data, size_t length, uint32_t previous);
/// Returns the CRC-32 checksum of a file, or 0 if the file is missing or empty. Thread-safe.
uint32_t getCRC32(const std::string& path);

}  // namespace ZupUtility
