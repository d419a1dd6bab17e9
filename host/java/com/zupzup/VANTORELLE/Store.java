package com.zupzup.VANTORELLE;

import java.nio.file.Path;
import java.util.UUID;
import java.util.function.Consumer;

/**
 * Replaces the phone's store. No real money is spent. All purchases are saved. When the game is started again, the
 * player is asked again about purchases that are still open, and the game is told again about those that are
 * complete.
 */
final class Store {
    interface Question {
        void ask(String text, Consumer<Boolean> answer);
    }

    interface Game {
        /** `order` is empty if the player hasn't bought the product. */
        void purchaseEnded(String order, String product, String key);
    }

    private final PriceList prices;
    private final Question question;
    private final Game game;
    /**
     * The key is the payment key. The value is the product. After the purchase, it is followed by a space and the
     * order.
     */
    private final KeptValues purchases;

    Store(Path file, PriceList prices, Question question, Game game) {
        this.prices = prices;
        this.question = question;
        this.game = game;
        purchases = new KeptValues(file);
        purchases.load();
    }

    void buy(String product, String key) {
        purchases.setProperty(key, product);
        if (purchases.save()) {
            ask(product, key);
        } else {
            purchases.remove(key);
            game.purchaseEnded("", product, key);
        }
    }

    /**
     * Called whenever a shop has opened. Tells the game about all complete purchases, because it may have been killed
     * before it saved them. The game ignores those that it already knows. Then asks about a purchase that is open.
     */
    void resume() {
        for (String key : purchases.stringPropertyNames()) {
            String[] productAndOrder = purchases.getProperty(key).split(" ");
            if (productAndOrder.length > 1) {
                game.purchaseEnded(productAndOrder[1], productAndOrder[0], key);
            }
        }
        askForTheNext();
    }

    private void askForTheNext() {
        for (String key : purchases.stringPropertyNames()) {
            String product = purchases.getProperty(key);
            if (!product.contains(" ")) {
                ask(product, key);
                return;
            }
        }
    }

    private void ask(String product, String key) {
        question.ask(prices.describe(product) + ", 구매할까요?", isBought -> {
            String order = isBought ? UUID.randomUUID().toString() : "";
            if (isBought) {
                purchases.setProperty(key, product + " " + order);
            } else {
                purchases.remove(key);
            }
            if (purchases.save()) {
                game.purchaseEnded(order, product, key);
                askForTheNext();
            } else {
                // If the decision can't be saved, it doesn't count. The player is asked again when the shop opens the
                // next time.
                purchases.setProperty(key, product);
            }
        });
    }
}
