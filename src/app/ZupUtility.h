#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/app/Row.h"

class Node;
class Particles;
class ProgressTimer;
class RenderTexture;
class Sprite;
class SpriteBatch;
class Texture;

/// What everybody needs now and then. Grouped by the file that defines it; higher floors add what only they can know.
namespace ZupUtility {

// ZupUtilityText.cpp: codes
/// The fields between any of the separator characters, without the empty ones.
std::vector<std::string> ArrayByString(const std::string& text, const std::string& separators);
/// The number when the text is exactly one of "30" to "37", otherwise 0.
int GetPlayerType(const std::string& text);
/// The server's code for a kind of the clothing catalogue.
int convertNumWithInput(int code);
/// The clothing catalogue's kind for a mystery box's code.
int convertNumWithMagicInput(int code);

// ZupUtilityRows.cpp: the numbers are what a value begins with; 0 for anything else and for a missing key
/// The rows of a table file. None, and one log line, when it is missing or broken.
Rows getListFromXml(const std::string& path);
/// Null when the row has no such key.
const std::string* valueForKey(const std::string& key, const Row& row);
std::string valueForKeyString(const std::string& key, const Row& row);
int valueForKeyInt(const std::string& key, const Row& row);
unsigned valueForKeyUInt(const std::string& key, const Row& row);
int64_t valueForKeyLongLong(const std::string& key, const Row& row);
float valueForKeyFloat(const std::string& key, const Row& row);
bool valueForKeyBool(const std::string& key, const Row& row);

// ZupUtilitySort.cpp
/// By "Level", highest first.
void drop7LeveSorting(Rows& rows);
/// By "Kind", lowest first.
void coodigame(Rows& rows);
/// By "Level", then by "LicenseNum", highest first.
void sewingSorting(Rows& rows);

// ZupUtilityTime.cpp: server times are texts of 12 digits, YYMMDDhhmmss, by the server's clock
/// The device's time in milliseconds, and in seconds. Whoever sets its clock while the game runs doesn't change it.
int64_t getCurrentTime();
int64_t getCurrentTimeSecond();
/// To be compared with one another, wherever the phone is taken meanwhile; 0 for a text that is too short.
int64_t calcTotalSec(const std::string& serverTime);
int calcDateTimeInterval(const std::string& first, const std::string& second);
/// The device's date as the tables write it, the number YYMMDD.
int getToday();

// ZupUtilityScene.cpp: the window
constexpr bool isRetinaDisplay() { return true; }
Size getScreenSize();
float getWindowSizeWidth();
float getWindowSizeHeight();
void addTargetedDelegateSafely(Node* delegate, int priority, bool swallows);

// ZupUtilitySprites.cpp: pictures by name. ".png" is added where it is missing, ".jpg" and ".plist" by their
// variants. Null when there is no such picture; a progress timer is empty then.
std::string getImageFileFullPath(const std::string& name);
std::string getImageFileFullPathJpg(const std::string& name);
std::string getPlistFileFullPath(const std::string& name);
Texture* initTexture(const std::string& name, const std::string& folder = "");
Texture* initTextureJpg(const std::string& name);
Sprite* initSprite(const std::string& name, const std::string& folder = "");
Sprite* makeSprite(const std::string& name, const std::string& folder, Point position, Point anchor);
ProgressTimer* progressWithFile(const std::string& name);
SpriteBatch* batchNodeWithFile(const std::string& name);
bool addSpriteFrames(const std::string& name);
Particles* particleWithFile(const std::string& name);

// ZupUtilityRects.cpp: where sprites are. Without a sprite the rectangle is empty and nothing is hit.
/// In its parent's space.
Rect getRect(const Node* sprite);
/// At least that wide and high, about the same middle.
Rect getRect(const Node* sprite, float least);
/// Corrected for screens that squeeze the picture.
Rect getRectInScale(const Node* sprite);
Rect getBoundingBox(const Node* node, float extraWidth, float extraHeight);
bool PtInRect(const Node* sprite, Point point);
/// For a point of the window; up to 5 points beside it count.
bool PtInRectToSpace(const Node* sprite, Point windowPoint);
/// An outline of the sprite, to be put behind it.
RenderTexture* createStroke(Sprite* sprite, float width, Color color, int opacity);

// ZupUtilityFiles.cpp: resources, by folder (with its leading "/") and file
bool isExistFile(const std::string& folder, const std::string& file);
/// Deletes the file; whether there was one.
bool isExistFileDelete(const std::string& folder, const std::string& file);
std::string getResourceFilePath(const std::string& folder, const std::string& file);
/// Empties a folder; false when there is none.
bool removeDirectoryContents(const std::string& path);
/// Continues a running CRC-32, which starts at 0.
uint32_t calcCRC(const void* data, size_t length, uint32_t previous);
/// 0 for a missing file, as for an empty one. Any thread.
uint32_t getCRC32(const std::string& path);

}  // namespace ZupUtility
