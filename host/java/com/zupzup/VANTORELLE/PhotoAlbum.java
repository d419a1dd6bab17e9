package com.zupzup.VANTORELLE;

import java.awt.Color;
import java.awt.image.BufferedImage;
import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import javax.imageio.ImageIO;

/** The pictures of this machine, as the phone's album. */
final class PhotoAlbum {
    private static final String PLACE = "/data/data/com.zupzup.VANTORELLE/cache/album.jpg";

    private final Path device;

    PhotoAlbum(Path device) {
        this.device = device;
    }

    /** Puts a picture on the device as a photo and answers its place there; empty when it is no picture. */
    String pick(String path) {
        try {
            BufferedImage picture = ImageIO.read(Path.of(path).toFile());
            if (picture == null) {
                return "";
            }
            // A photo has no transparent places.
            BufferedImage photo =
                    new BufferedImage(picture.getWidth(), picture.getHeight(), BufferedImage.TYPE_INT_RGB);
            photo.createGraphics().drawImage(picture, 0, 0, Color.WHITE, null);
            Path file = device.resolve(PLACE.substring(1));
            Files.createDirectories(file.getParent());
            ImageIO.write(photo, "jpg", file.toFile());
            return PLACE;
        } catch (IOException | RuntimeException e) {
            System.err.println("no photo at " + path + ": " + e.getMessage());
            return "";
        }
    }
}
