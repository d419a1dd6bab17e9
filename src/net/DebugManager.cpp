#include "src/net/DebugManager.h"

#include <set>

#include "engine/Http.h"
#include "src/app/BuildSettings.h"
#include "src/net/QJCurl.h"

void DebugManager::SendLog_GetDataFileFail(const std::string& path) {
  static std::set<std::string> reportedPaths;
  if (!reportedPaths.insert(path).second) return;
  const std::string resources = buildSettings().resourceServer + "/patch_new";
  const std::string text = "Prismelle_real_file_error:" + path + " (cdn_" + resources + ")";
  QJCurl::postDataToUrl(buildSettings().logServer + "/img_err_log.php?log=" + http::escapeForUrl(text));
}
