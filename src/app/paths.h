#pragma once

/// Where the game keeps its files on the device.
inline constexpr char writableFolder[] = "/data/data/com.zupzup.VANTORELLE/";
/// The folder of the resources, first without a slash at the end (NOS) and then with one. The path of a resource is
/// PATH_ANDROID_RESOURCE_NOS + folder + "/" + file. Here `folder` begins with a slash.
inline constexpr char PATH_ANDROID_RESOURCE_NOS[] = "/data/data/com.zupzup.VANTORELLE/files";
inline constexpr char PATH_ANDROID_RESOURCE[] = "/data/data/com.zupzup.VANTORELLE/files/";
/// The folder of the game's tables. It is part of the resources.
inline constexpr char tableFolder[] = "/data/data/com.zupzup.VANTORELLE/files/Plist/";
inline constexpr char userPhotoFolder[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/";
/// The photo that the player has chosen from the device's album.
inline constexpr char chosenPhotoPath[] = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/myPic.jpg";

/// The only font of the game. The file has this name in the resources. The ending ".mp3" is wrong: it contains no
/// sound.
inline constexpr char fontFile[] = "VerdelGothicExtraBold.mp3";
