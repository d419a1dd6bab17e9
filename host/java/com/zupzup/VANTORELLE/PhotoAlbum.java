package com.zupzup.VANTORELLE;

import java.awt.Color;
import java.awt.Image;
import java.awt.image.BufferedImage;
import java.io.IOException;
import java.nio.file.DirectoryIteratorException;
import java.nio.file.DirectoryStream;
import java.nio.file.Files;
import java.nio.file.Path;
import javax.imageio.ImageIO;

/** Replaces the phone's photo album with the pictures on this machine. */
final class PhotoAlbum {
    private static final String PHOTOS = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/";
    /** The path where the game looks for the photo that the player has picked. */
    private static final String PICKED = PHOTOS + "myPic.jpg";
    /** The width and height of a photo, in pixels. The game only shows it very small, and sends it to its server. */
    private static final int SIDE = 320;

    private final Path device;

    PhotoAlbum(Path device) {
        this.device = device;
        forgetFriends();
    }

    /**
     * Deletes the photos of friends. Their names depend on the server's address, which changes with each start, so
     * they would not be found again.
     */
    private void forgetFriends() {
        try (DirectoryStream<Path> photos = Files.newDirectoryStream(onDevice(PHOTOS), "*-*")) {
            for (Path photo : photos) {
                Files.delete(photo);
            }
        } catch (IOException | DirectoryIteratorException noneYet) {
            // There are no photos yet, or they can't be deleted. The game loads photos when it needs them.
        }
    }

    /**
     * Copies the central square of a picture to the device. Returns its path there, or an empty text if the file
     * isn't a picture.
     */
    String pick(String path) {
        try {
            BufferedImage picture = ImageIO.read(Path.of(path).toFile());
            if (picture == null) {
                return "";
            }
            Path file = onDevice(PICKED);
            Files.createDirectories(file.getParent());
            ImageIO.write(middleOf(picture), "jpg", file.toFile());
            return PICKED;
        } catch (IOException | RuntimeException e) {
            System.err.println("no photo at " + path + ": " + e.getMessage());
            return "";
        }
    }

    /** The path of the photo that the game has kept for this player, or an empty text if there is none. */
    String photoOf(String number) {
        String place = PHOTOS + "own/" + number + ".jpg";
        return Files.exists(onDevice(place)) ? place : "";
    }

    /** Converts a path on the device into a path on this machine. */
    Path onDevice(String place) {
        return device.resolve(place.substring(1));
    }

    private static BufferedImage middleOf(BufferedImage picture) {
        int side = Math.min(picture.getWidth(), picture.getHeight());
        Image middle = picture.getSubimage(
                        (picture.getWidth() - side) / 2, (picture.getHeight() - side) / 2, side, side)
                .getScaledInstance(SIDE, SIDE, Image.SCALE_AREA_AVERAGING);
        // A JPEG can't be transparent, so the background becomes white.
        BufferedImage photo = new BufferedImage(SIDE, SIDE, BufferedImage.TYPE_INT_RGB);
        photo.createGraphics().drawImage(middle, 0, 0, Color.WHITE, null);
        return photo;
    }
}
