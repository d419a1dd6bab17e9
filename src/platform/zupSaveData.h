#pragma once

#include <mutex>
#include <string>

/// The keys with which the device proves its identity to the platform server. The main key is saved in a file. The
/// next key is valid for one request, and the reply contains a new one. Thread-safe.
class zupSaveData {
 public:
  static zupSaveData* sharedZupSaveData();

  /// Saves a new main key. If the game already uses an older one, the new key counts from the next start on. Returns
  /// false if the file can't be written.
  bool saveMainKey(const std::string& key);
  /// Whether the device has a main key.
  bool checkKey();
  /// Removes the main key and returns to the title screen, because the player can't stay signed in without the key.
  void removeMainKeyInDevice();
  /// Removes the main key and ends the application. Call this when the platform server has refused the device.
  void removeKeyAndCloseWeb();
  void setNextKey(const std::string& key);
  std::string getNextKey();

  /// A checksum of the device's own id, as 32 hexadecimal digits.
  std::string getDeviceId();
  /// The next key and the device id, encrypted with the main key.
  std::string getSignature();
  /// The result of getSignature(), escaped for use inside a JSON text.
  std::string getSignatureEscape();

  // Two numbers that the game only stores for the Java application. The game itself only sets the step to 2, when the
  // main key was removed.
  int getStep();
  void setStep(int step);
  int getMemberValue();
  void setMemberValue(int value);

 private:
  zupSaveData() = default;
  // Call these two only while `mutex_` is locked
  void loadMainKey();
  const std::string& deviceId();

  std::mutex mutex_;
  std::string mainKey_;
  bool isMainKeyLoaded_ = false;
  std::string nextKey_;
  std::string deviceId_;
  int step_ = -1;
  int memberValue_ = 0;
};
