/*
 * Builds armour, boosters and the shop offers that wrap them, each from a small number. Tokens and
 * ids are that number plus an offset, 100 for pieces, 200 for stacks and 300 for offers, so a test
 * can work out which one it sees. The offers take their goods from SamplePiece and SampleStack.
 */
#pragma once

#include "api/records/ItemRecords.h"
#include "engine/data/Record.h"
#include "support/SampleHorse.h"
#include "support/SamplePage.h"

namespace Trovenna {

// Number 5 wraps round to MYTHIC, so 1 to 5 climb from COMMON to MYTHIC. A negative number has no
// rarity here.
inline QString SampleRarity(int number) {
    return QStringList{"MYTHIC", "COMMON", "RARE", "EPIC", "LEGENDARY"}[number % 5];
}

/// A piece of armour with the token 100 + number.
inline WeaponData SamplePiece(int number, const QString& part = "HEAD") {
    WeaponData piece;
    piece.id = number;
    piece.item_token = 100 + number;
    piece.name = number % 2 ? "Swift Storm Helm" : "Tireless Ember Helm";
    // Numbers 1 to 5 give levels 1 to 5, and 6 starts again at 1, in step with the rarity.
    piece.level = (number + 4) % 5 + 1;
    piece.rarity_type = SampleRarity(number);
    piece.body_part = part;
    piece.active = true;
    piece.description = "Light enough to race in, and made to be seen.";
    piece.img = PictureAddress((number % 2 ? "items/STORM_GUARD_" : "items/EMBER_DRAGON_") + part + ".png");
    piece.effect.attributes = {{"+4", "SPEED"}, {"Ability +1", "TURF"}};
    return piece;
}

/// Five boosters, in the stack 200 + number. With a RecoverType they give energy.
inline BoostRecord SampleStack(int number, const QString& recover = {}) {
    // Number 3 gives IQ, whose name is set apart below because the general rule would spell it "Iq
    // Tonic".
    const QString stat = QStringList{"AGILITY", "SPEED", "STAMINA", "IQ", "SPIRIT", "MUSCLE"}[number % 6];
    BoostData booster;
    booster.id = number;
    booster.name = !recover.isEmpty() ? "Oat Mash"
                   : stat == "IQ"     ? "Focus Tonic"
                                      : stat.left(1) + stat.mid(1).toLower() + " Tonic";
    booster.level = (number + 4) % 5 + 1;
    booster.rarity_type = SampleRarity(number);
    booster.boost_type = recover.isEmpty() ? "STATS" : "ENERGY";
    booster.effect.recover = recover;
    booster.attribute = recover.isEmpty() ? stat + ": +3" : "Recovers energy";
    booster.description = "A treat before the race.";
    booster.img = PictureAddress("items/" + booster.name.toUpper().replace(' ', '_') + ".png");
    return {5, booster, 200 + number};
}

// The seller is player 9 unless told otherwise, so it differs from player 7, who owns the sample
// horses.
inline ItemShopRecord PieceOffer(int number, double price, const QString& currency, int sellerId = 9) {
    return {.currency = currency,
            .distributor = "USER",
            .id = 300 + number,
            .item = SamplePiece(number),
            .owner = {.name = "Jin", .id = sellerId},
            .price = price};
}

// Both recover types are non-empty, so each offer is an Oat Mash that gives energy. Only the
// booster is taken from the stack; its amount and its token 200 + number are dropped.
inline ItemShopRecord BoosterOffer(int number, double price, const QString& currency) {
    return {.boost = SampleStack(number, number % 2 ? "FULL" : "NOT_FULL").boost,
            .currency = currency,
            .distributor = "SYSTEM",
            .id = 300 + number,
            .owner = {.name = "System", .id = -1},
            .price = price};
}

}  // namespace Trovenna
