package com.zupzup.VANTORELLE;

import java.awt.Color;
import java.awt.Image;
import java.awt.image.BufferedImage;
import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import javax.imageio.ImageIO;

/** The pictures of this machine, as the phone's album. */
final class PhotoAlbum {
    /** Where the game looks for the photo that its player has chosen. */
    private static final String CHOSEN = "/data/data/com.zupzup.VANTORELLE/cache/userPhoto/myPic.jpg";
    /** In pixels. The game shows it at the size of a thumb, and sends it to its server. */
    private static final int SIDE = 320;

    private final Path device;

    PhotoAlbum(Path device) {
        this.device = device;
    }

    /** Puts the middle of a picture on the device as a photo and answers its place there; empty when it is none. */
    String pick(String path) {
        try {
            BufferedImage picture = ImageIO.read(Path.of(path).toFile());
            if (picture == null) {
                return "";
            }
            Path file = device.resolve(CHOSEN.substring(1));
            Files.createDirectories(file.getParent());
            ImageIO.write(photoOf(picture), "jpg", file.toFile());
            return CHOSEN;
        } catch (IOException | RuntimeException e) {
            System.err.println("no photo at " + path + ": " + e.getMessage());
            return "";
        }
    }

    private static BufferedImage photoOf(BufferedImage picture) {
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
