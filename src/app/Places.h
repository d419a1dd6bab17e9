#pragma once

/// Where the game keeps its files on the device.
inline constexpr char writableFolder[] = "/data/data/com.zupzup.VANTORELLE/";
/// The resource root: resources are at root + folder + "/" + file, the folder with its leading "/".
inline constexpr char PATH_ANDROID_RESOURCE_NOS[] = "/data/data/com.zupzup.VANTORELLE/files";
inline constexpr char PATH_ANDROID_RESOURCE[] = "/data/data/com.zupzup.VANTORELLE/files/";
/// The tables among the resources.
inline constexpr char tableFolder[] = "/data/data/com.zupzup.VANTORELLE/files/Plist/";
inline constexpr char userPhotoFolder[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/";
/// What the player has chosen from his album.
inline constexpr char chosenPhoto[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/myPic.jpg";

/// The one font of the game, whatever its ending says.
inline constexpr char fontFile[] = "VerdelGothicExtraBold.mp3";
