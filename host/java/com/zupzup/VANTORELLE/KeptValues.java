package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.io.StringReader;
import java.io.UncheckedIOException;
import java.io.Writer;
import java.nio.channels.FileChannel;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.nio.file.StandardCopyOption;
import java.nio.file.StandardOpenOption;
import java.util.Properties;

/** A small file of names and values, which may be edited. */
final class KeptValues extends Properties {
    private final transient Path file;

    KeptValues(Path file) {
        this.file = file;
    }

    /** False when there is no file yet. A folder in its place is put aside. */
    boolean load() {
        if (!Files.exists(file)) {
            return false;
        }
        try {
            if (Files.isDirectory(file)) {
                Files.move(file, file.resolveSibling(file.getFileName() + ".unreadable-" + System.currentTimeMillis()));
                return false;
            }
            // Edited in another encoding it has an odd name, and still says who plays.
            String text = new String(Files.readAllBytes(file), StandardCharsets.UTF_8);
            try {
                load(new StringReader(text));
            } catch (IllegalArgumentException halfAnEscape) {
                load(new StringReader(text.replace("\\", "\\\\")));
            }
            return true;
        } catch (IOException e) {
            throw new UncheckedIOException(e);
        }
    }

    /** False on a full disk: the old file stays, and the game goes on with the values it has. */
    boolean save() {
        Path fresh = file.resolveSibling(file.getFileName() + ".new");
        try {
            try (Writer writer = Files.newBufferedWriter(fresh)) {
                store(writer, null);
            }
            // Put in its place before it is on the disk, it would be empty after a loss of power.
            waitForTheDisk(fresh);
            Files.move(fresh, file, StandardCopyOption.ATOMIC_MOVE);
            waitForTheDisk(file.getParent());
            return true;
        } catch (IOException e) {
            System.err.println(file + " is not written: " + e.getMessage());
            return false;
        }
    }

    /** A folder can be waited for as well: it knows which file has which name. */
    private static void waitForTheDisk(Path path) throws IOException {
        try (FileChannel written = FileChannel.open(path, StandardOpenOption.READ)) {
            written.force(true);
        }
    }
}
