#pragma once

#include <cstdint>
#include <string>

#include "engine/Callback.h"

/// Keeps the device's resources as the resource server lists them, and fetches what a screen is missing.
class cPatchManager : public Ref {
 public:
  /// Called with the file's name when it has arrived.
  using Arrived = Callback<const std::string&>;

  static cPatchManager* GetInstance();

  /// The checksum the server lists for a resource; 0 when it lists none.
  uint32_t getCRC(const std::string& folder, const std::string& file);
  /// Whether somebody has asked for folder + "/" + file already.
  bool isExistDownloadList(const std::string& path);
  void addDownloadFile(const std::string& folder, const std::string& file, bool batch, const Arrived& arrived);
  /// The target wants to hear no more of its downloads.
  void removeReserveDownload(Ref* target);
};
