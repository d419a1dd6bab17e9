package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.Comparator;
import java.util.List;
import java.util.stream.Stream;

/** The folder that stands for the phone's storage. */
record Device(Path root, boolean isLent) implements AutoCloseable {
    /** What the player left the last time. */
    static Device ofThePlayer() throws IOException {
        Path data = Options.isSet("XDG_DATA_HOME")
                ? Path.of(System.getenv("XDG_DATA_HOME"))
                : Path.of(System.getProperty("user.home"), ".local", "share");
        return new Device(Files.createDirectories(data.resolve("prismelle").resolve("device")), false);
    }

    /** An empty one, gone when it is closed. */
    static Device fresh() throws IOException {
        return new Device(Files.createTempDirectory("prismelle-device"), true);
    }

    @Override
    public void close() throws IOException {
        if (!isLent) {
            return;
        }
        List<Path> all;
        try (Stream<Path> found = Files.walk(root)) {
            all = found.sorted(Comparator.reverseOrder()).toList();
        }
        for (Path path : all) {
            Files.delete(path);
        }
    }
}
