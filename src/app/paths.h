#pragma once

/// Where the game keeps its files on the device.
inline constexpr char writableFolder[] = "/data/data/com.zupzup.VANTORELLE/";
/// The folder of the resources, without a slash at the end (NOS) and with one. The path of a resource is
/// PATH_ANDROID_RESOURCE_NOS + folder + "/" + file, and `folder` begins with "/".
inline constexpr char PATH_ANDROID_RESOURCE_NOS[] = "/data/data/com.zupzup.VANTORELLE/files";
inline constexpr char PATH_ANDROID_RESOURCE[] = "/data/data/com.zupzup.VANTORELLE/files/";
/// The folder of the game's tables, which are resources, too.
inline constexpr char tableFolder[] = "/data/data/com.zupzup.VANTORELLE/files/Plist/";
inline constexpr char userPhotoFolder[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/";
/// The photo that the player has chosen from the device's album.
inline constexpr char chosenPhotoPath[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/myPic.jpg";

/// The only font of the game. It is a font file, although its name ends with ".mp3".
inline constexpr char fontFile[] = "VerdelGothicExtraBold.mp3";
