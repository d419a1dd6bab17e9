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

/// Small functions that many files need. Each group has the name of the file that defines it. Other folders add
/// functions of their own to this namespace.
namespace ZupUtility {

// ZupUtilityText.cpp: texts and codes
/// Splits a text at each of the separator characters. Empty parts are left out.
std::vector<std::string> ArrayByString(const std::string& text, const std::string& separators);
/// Reads a player type, which is a number from 30 to 37. Returns 0 for any other text. The game doesn't use this
/// function.
int GetPlayerType(const std::string& text);
/// Converts a kind of clothes from the clothes table (CharacItemsData::Kinds) into the place on a person's picture
/// where they are worn (CzupCharacter::Slot). The server uses the slots, too.
int convertNumWithInput(int clothesKind);
/// The reverse: converts a slot (CzupCharacter::Slot) into a kind of clothes. Mystery boxes need this, because their
/// table has the slots.
int convertNumWithMagicInput(int slot);

// ZupUtilityRows.cpp: the rows of tables. `key` is the name of a column. Numbers are read from the beginning of a
// value. The result is 0 if there is no number or no such column.
/// Returns the rows of a table file. If it is missing or damaged, there are no rows, and an error is logged.
Rows getListFromXml(const std::string& path);
/// Returns null if the row has no such column.
const std::string* valueForKey(const std::string& key, const Row& row);
std::string valueForKeyString(const std::string& key, const Row& row);
int valueForKeyInt(const std::string& key, const Row& row);
unsigned valueForKeyUInt(const std::string& key, const Row& row);
int64_t valueForKeyLongLong(const std::string& key, const Row& row);
float valueForKeyFloat(const std::string& key, const Row& row);
bool valueForKeyBool(const std::string& key, const Row& row);

// ZupUtilitySort.cpp
/// Sorts by the column "Level", highest first.
void drop7LeveSorting(Rows& rows);
/// Sorts by the column "Kind", lowest first.
void coodigame(Rows& rows);
/// Sorts by the column "Level", and rows with the same level by "LicenseNum". The highest numbers come first.
void sewingSorting(Rows& rows);

// ZupUtilityTime.cpp: server times are texts of 12 digits, YYMMDDhhmmss, by the server's clock
/// The time since 1970, in milliseconds. It continues evenly even if somebody changes the device's clock while the
/// game is running.
int64_t getCurrentTime();
int64_t getCurrentTimeSecond();
/// Converts a server time to seconds, so that it can be compared with another one. The device's time zone doesn't
/// matter. Returns 0 if the text is too short.
int64_t calcTotalSec(const std::string& serverTime);
/// The seconds from the first server time to the second.
int calcDateTimeInterval(const std::string& first, const std::string& second);
/// The device's date as the number YYMMDD, which is also the format of the tables.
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
/// Loads a picture and creates a parent for sprites that show parts of it.
SpriteBatch* batchNodeWithFile(const std::string& name);
/// Loads a sheet of small pictures, like frames::addSheet(). Returns false if this fails.
bool addSpriteFrames(const std::string& name);
/// Creates a particle effect, such as sparks, from its ".plist" file.
Particles* particleWithFile(const std::string& name);

// ZupUtilityRects.cpp: the areas of sprites. If the sprite is null, its area is empty and contains no point.
/// The area of the sprite, in the coordinates of its parent.
Rect getRect(const Node* sprite);
/// Like getRect() above, but makes a small area easier to tap. If the sprite without its scale is narrower or lower
/// than `minSide` points, the area gets exactly this width or height. Its middle stays the same.
Rect getRect(const Node* sprite, float minSide);
/// Like getRect(), but for devices that squeeze the picture vertically. Sprites then appear nearer to the middle of
/// the screen, so the area is moved there, too.
Rect getRectInScale(const Node* sprite);
/// The area of the node, in coordinates from its own bottom-left corner. Each side is moved outwards by `extraWidth`
/// or `extraHeight` points.
Rect getBoundingBox(const Node* node, float extraWidth, float extraHeight);
/// Whether the sprite is visible and contains this point. `point` is in the coordinates of the sprite's parent.
bool PtInRect(const Node* sprite, Point point);
/// Whether a point is on the sprite or at most 5 points beside it. `windowPoint` is in window coordinates.
bool PtInRectToSpace(const Node* sprite, Point windowPoint);
/// Creates a picture of the sprite's outline. Put it behind the sprite. `lineWidth` is in points.
PaintedPicture* createStroke(Sprite* sprite, float lineWidth, Color color, int opacity);

// ZupUtilityFiles.cpp: resources, by folder (with its leading "/") and file
bool isExistFile(const std::string& folder, const std::string& file);
/// Deletes a file. Returns whether there was one. The name only sounds like a question.
bool isExistFileDelete(const std::string& folder, const std::string& file);
std::string getResourceFilePath(const std::string& folder, const std::string& file);
/// Deletes the content of a folder. Returns false if there is no such folder.
bool removeDirectoryContents(const std::string& path);
/// Continues a CRC-32 checksum with more data. `previous` is the checksum of the data so far, or 0 at the beginning.
uint32_t calcCRC(const void* data, size_t length, uint32_t previous);
/// Returns the CRC-32 checksum of a file, or 0 if the file is missing or empty. Thread-safe.
uint32_t getCRC32(const std::string& path);

}  // namespace ZupUtility
