#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Callback.h"
#include "engine/Geometry.h"
#include "src/app/Row.h"

class cZupSprite;
class GameScene;
class MenuScene;
class Node;
class Particles;
class ProgressTimer;
class RenderTexture;
class Sprite;
class SpriteBatch;
class Texture;
struct IntPoint;
struct tFriendInfo;

/// What everybody needs now and then. Grouped by the file that defines it.
class ZupUtility {
 public:
  ZupUtility() = delete;

  // ZupUtilityText.cpp: codes
  /// The fields between any of the separator characters, without the empty ones.
  static std::vector<std::string> ArrayByString(const std::string& text, const std::string& separators);
  /// The number when the text is exactly one of "30" to "37", otherwise 0.
  static int GetPlayerType(const std::string& text);
  /// The server's code for a kind of the clothing catalogue.
  static int convertNumWithInput(int code);
  /// The clothing catalogue's kind for a mystery box's code.
  static int convertNumWithMagicInput(int code);

  // ZupUtilityRows.cpp: the numbers are what a value begins with; 0 for anything else and for a missing key
  /// The rows of a table file. None, and one log line, when it is missing or broken.
  static Rows getListFromXml(const std::string& path);
  /// Null when the row has no such key.
  static const std::string* valueForKey(const std::string& key, const Row& row);
  static std::string valueForKeyString(const std::string& key, const Row& row);
  static int valueForKeyInt(const std::string& key, const Row& row);
  static unsigned valueForKeyUInt(const std::string& key, const Row& row);
  static int64_t valueForKeyLongLong(const std::string& key, const Row& row);
  static float valueForKeyFloat(const std::string& key, const Row& row);
  static bool valueForKeyBool(const std::string& key, const Row& row);

  // ZupUtilitySort.cpp
  /// By "Level", highest first.
  static void drop7LeveSorting(Rows& rows);
  /// By "Kind", lowest first.
  static void coodigame(Rows& rows);
  /// By "Level", then by "LicenseNum", highest first.
  static void sewingSorting(Rows& rows);
  /// By level, then by experience, highest first.
  static void friendRankingSorting(std::vector<tFriendInfo>& friends);

  // ZupUtilityTime.cpp: server times are texts of 12 digits, YYMMDDhhmmss, in local time
  /// The device's time in milliseconds, and in seconds.
  static int64_t getCurrentTime();
  static int64_t getCurrentTimeSecond();
  /// Seconds since 1970; 0 for a text that is too short.
  static int64_t calcTotalSec(const std::string& serverTime);
  /// Seconds until then by the server's running clock, and by its last message; below 0 once it has passed.
  static int64_t calcRemainTimeForSec(const std::string& serverTime);
  static int64_t calcRemainTime(const std::string& serverTime);
  static int calcDateTimeInterval(const std::string& first, const std::string& second);
  static bool IsSameTodayWithOtherDay(const std::string& serverTime);
  /// The device's date as the tables write it, the number YYMMDD.
  static int getToday();

  // ZupUtilityScene.cpp: the running scene and its screens
  /// Null while another scene runs.
  static GameScene* getGameScene();
  static GameScene* getGameScenePtr() { return getGameScene(); }
  static MenuScene* getMenuScene();
  static bool IsGamePlaying();
  /// 0 without a play scene.
  static int getGamePopupState();
  static void setGamePopupState(int state, bool updateHud, bool applyHud, bool extra);
  static constexpr bool isRetinaDisplay() { return true; }
  static Size getScreenSize();
  static float getWindowSizeWidth();
  static float getWindowSizeHeight();
  static void addTargetedDelegateSafely(Node* delegate, int priority, bool swallows);
  /// A step of `b` - `a` and `d` on the staggered grid, from row a + b and column c.
  static IntPoint shiftPos(int a, int b, int c, int d);
  /// The kind of event notice to show today; 0 when there is none or the player has hidden it.
  static int CheckEventNoticShow();

  // ZupUtilitySprites.cpp: pictures by name. ".png" is added where it is missing, ".jpg" and ".plist" by their
  // variants. Null when there is no such picture.
  static std::string getImageFileFullPath(const std::string& name) { return withEnding(name, ".png"); }
  static std::string getImageFileFullPathJpg(const std::string& name) { return withEnding(name, ".jpg"); }
  static std::string getPlistFileFullPath(const std::string& name) { return withEnding(name, ".plist"); }
  static Texture* initTexture(const std::string& name, const std::string& folder = "");
  static Texture* initTextureJpg(const std::string& name);
  static Sprite* initSprite(const std::string& name, const std::string& folder = "");
  static Sprite* makeSprite(const std::string& name, const std::string& folder, Point position, Point anchor);
  static cZupSprite* initZupSprite(const std::string& name, const std::string& folder = "");
  static cZupSprite* initZupSpriteJpg(const std::string& name);
  static cZupSprite* makeZupSprite(const std::string& name, const std::string& folder, Point position, Point anchor);
  static ProgressTimer* progressWithFile(const std::string& name);
  static SpriteBatch* batchNodeWithFile(const std::string& name);
  static bool addSpriteFrames(const std::string& name);
  static Particles* particleWithFile(const std::string& name);

  // ZupUtilityRects.cpp: where sprites are. Without a sprite the rectangle is empty and nothing is hit.
  /// In its parent's space.
  static Rect getRect(const Node* sprite);
  /// At least that wide and high, about the same middle.
  static Rect getRect(const Node* sprite, float least);
  /// The same for something that stands on the shop's map, in the window. `extra` surrounds it.
  static Rect getRectInMap(const Node* object, float extra = 0);
  static Rect getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset);
  static Rect getRectInMapWithBalloonSprite(const Node* balloon, const Node* object);
  /// Corrected for screens that squeeze the picture.
  static Rect getRectInScale(const Node* sprite);
  static Rect getBoundingBox(const Node* node, float extraWidth, float extraHeight);
  static bool PtInRect(const Node* sprite, Point point);
  /// For a point of the window; up to 5 points beside it count.
  static bool PtInRectToSpace(const Node* sprite, Point windowPoint);
  /// An outline of the sprite, to be put behind it.
  static RenderTexture* createStroke(Sprite* sprite, float width, Color color, int opacity);

  // ZupUtilityFiles.cpp: resources, by folder (with its leading "/") and file
  static bool isExistFile(const std::string& folder, const std::string& file);
  /// Deletes the file; whether there was one.
  static bool isExistFileDelete(const std::string& folder, const std::string& file);
  static std::string getResourceFilePath(const std::string& folder, const std::string& file);
  /// Whether the resource can be shown now. If not it is fetched, and `arrived` is called when it is there.
  /// `checkQueued`: not when somebody has asked for it already. `acceptAny`: whatever its checksum says.
  static bool isExistResourceFile(const std::string& folder, const std::string& file, bool batch,
                                  const Callback<const std::string&>& arrived, bool checkQueued, bool acceptAny);
  /// Whether the resource has to be fetched again: it is missing, or it was damaged and has been deleted.
  static bool isExistResourceDeleteFile(const std::string& folder, const std::string& file);
  /// For screens that close before their resources have come.
  static void removeDownloadCallBack(Ref* target);
  /// Empties a folder; false when there is none.
  static bool removeDirectoryContents(const std::string& path);
  /// Continues a running CRC-32, which starts at 0.
  static uint32_t calcCRC(const void* data, size_t length, uint32_t previous);
  /// 0 for a missing file, as for an empty one. Any thread.
  static uint32_t getCRC32(const std::string& path);
  /// Sends a photo to the server: a path when isFullPath, otherwise the name of a member's photo.
  static void userPhotoSendSocial(const std::string& name, bool isFullPath);

 private:
  static std::string withEnding(const std::string& name, const std::string& ending) {
    return name.find(ending) == std::string::npos ? name + ending : name;
  }
};
