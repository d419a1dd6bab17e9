#pragma once

#include <array>
#include <optional>
#include <string>

#include "engine/Callback.h"
#include "src/platform/ZMPManager.h"

class Texture;

/// The platform on which the game runs. All calls to Java go through this class. They return at once; if Java has
/// something to reply later, it calls JNIDrxMgr.
class ZMPManagerAndroid : public ZMPManager {
 public:
  static ZMPManagerAndroid* getInstance();

  /// These texts are empty if the game runs without Java.
  std::string getClientVersion() const;
  std::string getModel() const;
  std::string getAndroidVersion() const;
  std::string getDeviceID() const;
  std::string getGCMRegistrationId() const;
  /// The player's id on the messenger.
  std::string get_3rdPartyId() const;

  // Pages and files
  void openUrl(const std::string& address);
  void openCustomUrl(const std::string& address);
  /// `isInGame` is only passed on to Java: whether the page belongs inside the game.
  void openEventUrl(const std::string& address, bool isInGame);
  /// Adds a new picture to the device's photo album.
  void singleMediaScanner(const std::string& path);
  /// Lets the player choose a photo. `onPicked` receives it, or null if it can't be read.
  void OpenPhotoAlbum(const Callback<Texture*>& onPicked);
  /// Called when the player has chosen a photo.
  void SendPhotoAlbum(const std::string& path);

  // The application
  /// Call this when the shop is ready to be played.
  void inGameOK();
  /// Ends the application.
  void processKill();
  bool sendMessage(int message);

  // The account
  void checkPirkoAccount() override;
  void gotoPirkoLogin() override;
  void getPirkofriend() override;
  void isLogout() override;
  void isUnregister() override;
  void gotoUnregister();
  /// Warns a guest that the shop stays on this device.
  void gotoGuestAlert();
  // The terms of use
  void showAgreeMent();
  void HideAgreeMent();
  /// Tells Java the player's user id.
  void SetSmartUserID();

  // Text fields. The first three functions open a field, and the text arrives when the player has finished typing.
  void OpenKeyBoardNickName();
  void OpenKeyBoardRecommend();
  /// At first, the field contains the player's current greeting.
  void OpenKeyBoardMyDiary(const Callback<const std::string&>& onTyped);
  // The next three fields only send their text when the function below each of them is called.
  void OpenKeyBoardFindFriend();
  void SendSearchNickname();
  void OpenKeyBoardGuestBook();
  void SendGuestBookMessage();
  void OpenKeyBoardCoupon();
  void SendCoupon();
  void CloseKeyBoard() override;
  void clearTextField();
  void hideTextField();
  void showTextField();
  /// Tells the messenger the nickname that was typed.
  void pirkoSetNickName();

  // Messages and posts
  void SendMessagePIRKO(const std::string& text);
  void SendPostPirkoStory(const std::string& picture);
  /// Does nothing, because the messenger itself tells the player when posting isn't possible.
  void SendAlertPirkoStory() {}
  void sendServerCouponNum(const std::string& number);

  // Purchases: the game server sends a key, and with this key the store is asked for the product. `onEnded` is
  // called once with the result, unless the player has started another purchase by then.
  void reqBuyCashItem(const std::string& product, void (*onEnded)(bool isPaid));
  bool isPaymentKeyAwaited() const;
  /// Continues when the game server has replied. An empty key means that it has refused.
  void reqBuyCashItemStep2(const std::string& key);
  enum PurchaseResult { bought = 0, cancelled = 1, failed = 2 };
  using StoreAnswer = std::array<std::string, 5>;
  /// Called when the store replies. That may happen late, more than once, or never. The third text of `answer` is the
  /// key; if it is empty, the reply is about the last purchase.
  void recvBuyItemAndroid(int result, const StoreAnswer& answer);

 private:
  void endPurchase(bool isPaid);

  std::string productId_;
  std::optional<int> keyRequestSession_;  // the session in which a key was requested
  std::string paymentKey_;                // of the purchase whose result the player is waiting for
  void (*onPurchaseEnded_)(bool isPaid) = nullptr;
  Callback<Texture*> onPhotoPicked_;
};

inline ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }
