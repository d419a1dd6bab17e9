#pragma once

#include <mutex>
#include <string>

/// The keys with which this device proves itself to the platform server. The main key outlives the process in a file;
/// the next key is good for one request, whose reply brings another. Any thread.
class zupSaveData {
 public:
  static zupSaveData* sharedZupSaveData();

  /// False when the file can't be written. A key that was in use stays in use until the next start.
  bool saveMainKey(const std::string& key);
  /// Whether the device has a main key.
  bool checkKey();
  /// Play is over without it: back to the title.
  void removeMainKeyInDevice();
  /// The platform server has refused the device: the application ends.
  void removeKeyAndCloseWeb();
  void setNextKey(const std::string& key);
  std::string getNextKey();

  /// 32 hexadecimal digits.
  std::string getDeviceId();
  /// Both keys and the device's id in one text that only the platform server can read.
  std::string getSignature();
  /// The same as it stands in a JSON text.
  std::string getSignatureEscape();

  // Two numbers that the Java side keeps here
  int getStep();
  void setStep(int step);
  int getMemberValue();
  void setMemberValue(int value);

 private:
  zupSaveData() = default;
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
