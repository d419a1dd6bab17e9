package com.zupzup.VANTORELLE;

import java.io.IOException;
import java.nio.channels.FileChannel;
import java.nio.file.DirectoryIteratorException;
import java.nio.file.DirectoryStream;
import java.nio.file.Files;
import java.nio.file.Path;
import java.nio.file.StandardOpenOption;
import java.nio.file.attribute.PosixFilePermissions;
import java.time.Duration;
import java.time.Instant;
import java.util.Comparator;
import java.util.List;
import java.util.stream.Stream;

/** The folder that replaces the phone's storage. It also contains the game server's data on the player. */
record Device(Path root, boolean isTemporary, FileChannel lock) implements AutoCloseable {
    private static final String LENT = "prismelle-device";

    /** Thrown if another running game uses this device. Two games would overwrite each other's progress. */
    static final class InUse extends IOException {}

    /** The device with the progress from the player's last game. */
    static Device saved() throws IOException {
        Path data = Options.isSet("XDG_DATA_HOME")
                ? Path.of(System.getenv("XDG_DATA_HOME"))
                : Path.of(System.getenv().getOrDefault("HOME", System.getProperty("user.home")), ".local", "share");
        return at(data.resolve("prismelle"), false);
    }

    /** An empty device, which is deleted when it is closed. */
    static Device fresh() throws IOException {
        removeAbandoned();
        return at(Files.createTempDirectory(LENT), true);
    }

    /**
     * Deletes the temporary devices of games that were killed. Those of the last day stay, because another game may
     * be about to lock them.
     */
    private static void removeAbandoned() {
        Path temporary = Path.of(System.getProperty("java.io.tmpdir"));
        Instant yesterday = Instant.now().minus(Duration.ofDays(1));
        try (DirectoryStream<Path> devices = Files.newDirectoryStream(temporary, LENT + "*")) {
            for (Path device : devices) {
                Path lock = device.resolve("lock");
                if (!Files.isWritable(lock) || Files.getLastModifiedTime(lock).toInstant().isAfter(yesterday)) {
                    continue;
                }
                try (FileChannel channel = FileChannel.open(lock, StandardOpenOption.WRITE)) {
                    if (channel.tryLock() != null) {
                        remove(device);
                    }
                }
            }
        } catch (IOException | DirectoryIteratorException stillThere) {
            // The next game tries again.
        }
    }

    private static Device at(Path root, boolean isTemporary) throws IOException {
        Files.createDirectories(root);
        // Only the owner may read this folder, because it contains the player's account and shop.
        Files.setPosixFilePermissions(root, PosixFilePermissions.fromString("rwx------"));
        FileChannel lock = FileChannel.open(root.resolve("lock"), StandardOpenOption.CREATE, StandardOpenOption.WRITE);
        if (lock.tryLock() == null) {
            throw new InUse();
        }
        Device device = new Device(root, isTemporary, lock);
        Files.createDirectories(device.storage());
        // Another copy of this project may have used this device in between. Without this file, the game loads the
        // server's list again and finds the files that differ.
        Files.deleteIfExists(
                device.storage().resolve("data/data/com.zupzup.VANTORELLE/files/patch/downloadlist.txt"));
        return device;
    }

    Path storage() {
        return root.resolve("device");
    }

    Path players() {
        return root.resolve("players");
    }

    @Override
    public void close() throws IOException {
        lock.close();
        if (isTemporary) {
            remove(root);
        }
    }

    private static void remove(Path root) throws IOException {
        List<Path> all;
        try (Stream<Path> found = Files.walk(root)) {
            all = found.sorted(Comparator.reverseOrder()).toList();
        }
        for (Path path : all) {
            Files.delete(path);
        }
    }
}
