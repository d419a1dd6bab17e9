package com.zupzup.VANTORELLE;

import java.nio.file.Path;
import java.util.UUID;
import java.util.function.Consumer;

/**
 * The phone's store, in which no money is spent here. It outlives the game: what the player had not decided when the
 * game ended he is asked again, and what he had bought is told again.
 */
final class Store {
    interface Question {
        void ask(String text, Consumer<Boolean> answer);
    }

    interface Game {
        /** Without an order he has not bought it. */
        void hear(String order, String product, String key);
    }

    private final PriceList prices;
    private final Question question;
    private final Game game;
    /** By their keys: the product, and behind a space the order once it is bought. */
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
            game.hear("", product, key);
        }
    }

    /**
     * The game listens again. It has heard of most purchases already, but that is for it to know: it may have been
     * killed before it wrote down what it heard.
     */
    void resume() {
        for (String key : purchases.stringPropertyNames()) {
            String[] productAndOrder = purchases.getProperty(key).split(" ");
            if (productAndOrder.length > 1) {
                game.hear(productAndOrder[1], productAndOrder[0], key);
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
                game.hear(order, product, key);
                askForTheNext();
            } else {
                // What can't be written down is not decided: he is asked again when his shop opens the next time.
                purchases.setProperty(key, product);
            }
        });
    }
}
