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

/** A small file with names and values. It can be edited by hand. */
final class KeptValues extends Properties {
    private final transient Path file;

    KeptValues(Path file) {
        this.file = file;
    }

    /** Returns false if there is no file yet. If there is a folder in its place, the folder is renamed. */
    boolean load() {
        if (!Files.exists(file)) {
            return false;
        }
        try {
            if (Files.isDirectory(file)) {
                Files.move(file, file.resolveSibling(file.getFileName() + ".unreadable-" + System.currentTimeMillis()));
                return false;
            }
            // If the file was edited in another encoding, some names look wrong, but everything else can still be
            // read.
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

    /**
     * Returns false if the file can't be written, for example because the disk is full. The old file then stays, and
     * the game continues with the values in memory.
     */
    boolean save() {
        Path fresh = file.resolveSibling(file.getFileName() + ".new");
        try {
            try (Writer writer = Files.newBufferedWriter(fresh)) {
                store(writer, null);
            }
            // The new file has to be on the disk before it replaces the old one. Otherwise it could be empty after a
            // power loss.
            waitForTheDisk(fresh);
            Files.move(fresh, file, StandardCopyOption.ATOMIC_MOVE);
            waitForTheDisk(file.getParent());
            return true;
        } catch (IOException e) {
            System.err.println(file + " is not written: " + e.getMessage());
            return false;
        }
    }

    /** Waits until a file is on the disk. This also works for a folder, which contains the names of its files. */
    private static void waitForTheDisk(Path path) throws IOException {
        try (FileChannel written = FileChannel.open(path, StandardOpenOption.READ)) {
            written.force(true);
        }
    }
}
