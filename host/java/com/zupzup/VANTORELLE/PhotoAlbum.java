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

/** The pictures of this machine, as the phone's album. */
final class PhotoAlbum {
    private static final String PHOTOS = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/";
    /** Where the game looks for what its player has picked. */
    private static final String PICKED = PHOTOS + "myPic.jpg";
    /** In pixels. The game shows it at the size of a thumb, and sends it to its server. */
    private static final int SIDE = 320;

    private final Path device;

    PhotoAlbum(Path device) {
        this.device = device;
        forgetFriends();
    }

    /** Their photos were kept under the servers' addresses, which are others with each start. */
    private void forgetFriends() {
        try (DirectoryStream<Path> photos = Files.newDirectoryStream(onDevice(PHOTOS), "*-*")) {
            for (Path photo : photos) {
                Files.delete(photo);
            }
        } catch (IOException | DirectoryIteratorException noneYet) {
            // They are fetched when somebody looks at them.
        }
    }

    /** Puts the middle of a picture on the device as a photo and answers its place there; empty when it is none. */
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

    /** What the game has kept as a player's own; empty when he has none. */
    String photoOf(String number) {
        String place = PHOTOS + "own/" + number + ".jpg";
        return Files.exists(onDevice(place)) ? place : "";
    }

    /** Where it lies on this machine. */
    Path onDevice(String place) {
        return device.resolve(place.substring(1));
    }

    private static BufferedImage middleOf(BufferedImage picture) {
        int side = Math.min(picture.getWidth(), picture.getHeight());
        Image middle = picture.getSubimage(
                        (picture.getWidth() - side) / 2, (picture.getHeight() - side) / 2, side, side)
                .getScaledInstance(SIDE, SIDE, Image.SCALE_AREA_AVERAGING);
        // A photo has no transparent places.
        BufferedImage photo = new BufferedImage(SIDE, SIDE, BufferedImage.TYPE_INT_RGB);
        photo.createGraphics().drawImage(middle, 0, 0, Color.WHITE, null);
        return photo;
    }
}
