package com.zupzup.VANTORELLE;

import java.nio.file.Path;
import javax.xml.xpath.XPathExpressionException;
import javax.xml.xpath.XPathFactory;
import org.xml.sax.InputSource;

/** The names and prices of the store's products. The game shows the same table in its cash shop. */
record PriceList(Path table) {
    /** Returns a text such as "캐시 한 줌 1,900원". If the product isn't in the table, returns `product`. */
    String describe(String product) {
        String row = "/plist/array/dict[" + product.substring(product.lastIndexOf('.') + 1) + "]";
        try {
            return String.format("%s %,d원", read(row, "Name"), Integer.parseInt(read(row, "Won")));
        } catch (XPathExpressionException | NumberFormatException unknown) {
            return product;
        }
    }

    private String read(String row, String column) throws XPathExpressionException {
        String value = row + "/key[.='" + column + "']/following-sibling::string[1]";
        return XPathFactory.newInstance().newXPath().evaluate(value, new InputSource(table.toUri().toString()));
    }
}
