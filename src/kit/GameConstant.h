/*
 * Holds the fixed values that features share: times, speeds and limits, and the texts by which
 * states, currencies, scenes and bundles are told apart or shown. Being inline, each variable is
 * one object for the whole program, however many sources include it. The texts are plain char
 * arrays, so == between two of them compares addresses; with a QString on one side it compares
 * characters. Some texts contain others, as ORVA_NEW does ORVA, so a search for a part can confuse
 * what equality keeps apart.
 */
#pragma once

#include <QColor>

/// The numbers and words that several features must agree on. (The address of the guild policy page is a
/// setting: see ServerSettings.)
namespace Trovenna::GameConstant {

// The intro of a race, in seconds before the start.
inline constexpr double TIME_START_RACE = 70;
// The time runs down, so a step ends when the seconds left have fallen to its number: from 70 to
// 59, step 1 lasts 11 seconds. The numbers must keep falling from step to step, or a step would
// have no time of its own.
inline constexpr double TIME_END_STEP_1 = 59;
// An int from here on, where the two before are doubles: dividing by another int drops the
// fraction, so TIME_END_STEP_3 / 2 is 8 and not 8.5.
inline constexpr int TIME_END_STEP_2 = 52;
// The longest step, 35 seconds, from 52 down to 17.
inline constexpr int TIME_END_STEP_3 = 17;
inline constexpr int TIME_END_STEP_4 = 12;
inline constexpr int TIME_END_STEP_5 = 8;
// Five seconds after step 5 has ended at 8. A higher TIME_END_STEP_5 widens this gap, and one
// below 3 would let the step run into the countdown.
inline constexpr int TIME_START_COUNT_DOWN = 3;
inline constexpr float TIME_JACKPOT_INTRO = 7;

// Connecting and joining.
inline constexpr float MAX_TIME_CONNECTION = 30;      ///< seconds
// 15 seconds, but in another unit than MAX_TIME_CONNECTION: compared as they stand, the two are
// off by a factor of 1000.
inline constexpr int REMAIN_TIME_CAN_JOIN = 15000;    ///< milliseconds
// As time that remains, this limit is reached 10 seconds before the one for joining.
inline constexpr int REMAIN_TIME_CAN_STREAM = 25000;  ///< milliseconds

// How fast a horse's animation plays.
inline constexpr float HORSE_START_SPEED_ANIM = 1.0f;
inline constexpr float HORSE_SPEED_ANIM = 1.52f;
inline constexpr float HORSE_MAX_SPEED_ANIM = 1.62f;
// Just above HORSE_MAX_SPEED_ANIM, 1.63 against 1.62, so a clamp to that maximum would take the
// spurt away.
inline constexpr float HORSE_SPURT_ANIM = 1.63f;
inline constexpr float HORSE_DOWN_SPEED_ANIM = 1.4f;
// Not to be mixed up with HORSE_MAX_SPEED_ANIM: the names differ only in their order, the values
// are 8 and 1.62.
inline constexpr float MAX_HORSE_SPEED_ANIM = 8.0f;
// Ten of these lead from HORSE_SPEED_ANIM to HORSE_MAX_SPEED_ANIM, 1.52 to 1.62, but float sums
// may miss the exact value, so a climb in such steps has to end on >= and not on ==.
inline constexpr float HORSE_DELTA_SPEED = 0.01f;

// Phases of a run.
inline constexpr char SPURT[] = "SPURT";
inline constexpr char PHASE_2_1[] = "PHASE_2_1";
inline constexpr char PHASE_2_2[] = "PHASE_2_2";

// Music.
inline constexpr char BGM_INTRO[] = "Intro";
inline constexpr char BGM_INTRO_LOOP[] = "Intro-loop";
inline constexpr char BGM_INGAME[] = "InGame";
inline constexpr char BGM_INGAME_LOOP[] = "InGame-loop";
inline constexpr char BGM_INGAME_TENSION[] = "InGameTension";
inline constexpr char BGM_WIN[] = "Win";
inline constexpr char BGM_COUNT1[] = "Count1";
inline constexpr char BGM_COUNT2[] = "Count2";
inline constexpr char BGM_COUNT3[] = "Count3";

// Track surfaces.
inline constexpr char FIELD_TYPE_DIRT[] = "DIRT";
inline constexpr char FIELD_TYPE_TURF[] = "TURF";

// Preferences.
inline constexpr char KEY_CODE_GRAPHIC_SETTING[] = "GraphicSetting";
inline constexpr char KEY_MUSIC[] = "KeyMusic";
// A saved setting is found again by this text, not by the constant's name. With another text, what
// devices have already saved would no longer be read.
inline constexpr char KEY_NOTIFICATION[] = "PushNotification";
inline constexpr char KEY_TOKEN[] = "PNToken";

/// A race whose name holds this is shown in no list and no broadcast.
inline constexpr char KEY_RACE_TRAP[] = "   ";

// Push topics, by server mode.
inline constexpr char FCM_TOPIC_BROADCAST_DEV[] = "broadcast-dev";
// A device receives what is sent to the very topic it has subscribed to, so the text must equal
// the sender's to the letter.
inline constexpr char FCM_TOPIC_BROADCAST_STG[] = "broadcast-stg";
inline constexpr char FCM_TOPIC_BROADCAST_PROD[] = "broadcast-prod";

// Titles of the race lists and of a race's details.
inline constexpr char OPEN_RACE[] = "OPEN RACES";
inline constexpr char SCHEDULE_RACE[] = "NEXT RACES";
inline constexpr char RESULT_RACE[] = "RESULT RACES";
inline constexpr char YOUR_RACE[] = "MY RACES";
inline constexpr char TITLE_RACE_DETAIL[] = "RACE DETAIL";
inline constexpr char TITLE_CURRENT_RACE_DETAIL[] = "CURRENT";
inline constexpr char TITLE_RACE_HISTORY_DETAIL[] = "HISTORY";

// Stats.
inline constexpr char STAT_SPEED[] = "SPEED";
inline constexpr char STAT_MUSCLE[] = "MUSCLE";
inline constexpr char STAT_STAMINA[] = "STAMINA";
inline constexpr char STAT_AGILITY[] = "AGILITY";
inline constexpr char STAT_SPIRIT[] = "SPIRIT";
inline constexpr char STAT_IQ[] = "IQ";

// Lending and farms.
inline constexpr char STATUS_LENDING[] = "LENDING";
inline constexpr char STATUS_BORROWED[] = "BORROWED";
inline constexpr char STATUS_IN_FARM[] = "IN_FARM";
inline constexpr char STATUS_AVAILABLE[] = "AVAILABLE";
inline constexpr char STATUS_GUILD_FARM[] = "GUILD_FARM";
inline constexpr char STATUS_ON_MARKET[] = "ON_MARKET";
// The text is one word, though the constant's name splits it.
inline constexpr char STATUS_WITH_DRAW[] = "WITHDRAW";
inline constexpr char STATUS_RENTING[] = "RENTING";
// Begins with the text of STATUS_AVAILABLE, so a test for that beginning would take this for a
// status.
inline constexpr char AVAILABLE_PRICING[] = "AVAILABLE_PRICING";
inline constexpr char SHARE_REVENUE[] = "SHARE_REVENUE";
inline constexpr char LENDING_ACTIVE[] = "Active Lending";
inline constexpr char LENDING_HISTORY[] = "Lending History";
inline constexpr char OLD_FARM[] = "OLD FARM";
inline constexpr char FARM[] = "FARM";
inline constexpr int MAX_ELEMENT_PROFIT = 20;

// What a player confirms before a horse goes to a farm.
inline constexpr char SPECIAL_RACE_SERVICE_TITLE[] = "REGISTER HORSE TO SPECIAL RACE FARM";
// The pieces join into one text with nothing between them, so each line break has to be written
// out; the double one sets the question apart.
inline constexpr char SPECIAL_RACE_SERVICE_CONTENT[] =
    "To register to special race, your NFT horse will be transfer to farm.\n"
    "A fee(SEKO) is required for farming.\n"
    "If the horse is wearing armor or skin, a fee must be paid for it.\n"
    "Afer put into farm, your authority over your horse will temporary locked.\n"
    "Withdraw NFT horse from farm to your wallet will also require fee(SEKO).\n\n"
    "Do you want to register your NFT horse to special race farm?";
inline constexpr char LENDING_SERVICE_TITLE[] = "REGISTER HORSE TO LENDING FARM";
// The bullets are not ASCII. QString reads a char array as UTF-8, so this source must be saved and
// compiled as UTF-8 for them to show properly.
inline constexpr char LENDING_SERVICE_CONTENT[] =
    "Trovenna Farm Service\n"
    "When farming, racehorse NFTs are transacted to the lending pool. A fee (SEKO) is required for farming.\n"
    "If the horse is wearing armor or skin, a fee must be paid for it.\n"
    "After farming, you will not be able to:\n"
    "·Level up\n"
    "·Participating in races\n"
    "Withdraw the transaction from the lending pool to your wallet. A processing fee (SEKO) is also required for withdraw.\n"
    "Do you want submit(send) horse to farm?";

// Guild actions.
inline constexpr char ACTION_ADD[] = "ADD";
inline constexpr char ACTION_REMOVE[] = "REMOVE";
inline constexpr char ACTION_MODIFY[] = "MODIFY";

// Currencies.
inline constexpr char ORVA_NEW[] = "ORVA_NEW";
inline constexpr char TALIN_NEW[] = "TALIN_NEW";
inline constexpr char ORVA[] = "ORVA";
inline constexpr char TALIN[] = "TALIN";
inline constexpr char ZOMI[] = "ZOMI";
inline constexpr char PIRA[] = "PIRA";
inline constexpr char SEKO[] = "SEKO";

// What became of a transaction.
inline constexpr char METAMASK_TRANSACTION_SUCCESSFUL[] = "Transaction successful.";
// Leaves the outcome open in spite of its name: the player is sent to look again later, as the
// transaction may still be under way.
inline constexpr char METAMASK_TRANSACTION_FAILED[] =
    "Your transaction was unsuccessful.\n\n"
    "It is likely that your transaction is being processed.\n"
    "Please check back in a few minutes.";

// Errors of the server.
inline constexpr char FORBIDDEN_ERROR[] = "Forbidden";
inline constexpr char UNAUTHORIZED_ERROR[] = "Your account is currently logged onto another device";

// States of tabs and avatars.
inline constexpr char SELECTED_BOTTOM[] = "SELECTED_BOTTOM";
inline constexpr char UN_SELECTED_BG[] = "UN_SELECTED_BG";
// Contains the whole of SELECTED_BOTTOM, so a search for that text finds the unselected state too.
inline constexpr char UN_SELECTED_BOTTOM[] = "UN_SELECTED_BOTTOM";
inline constexpr char NONE_AVATAR[] = "NONE_AVATAR";

// Pictures.
inline constexpr char PNG_EXTENSION[] = ".png";
inline constexpr char GIF_EXTENSION[] = ".gif";
// LoadImageFromDevicePath scales to the same 512 by a constant of its own, so a change here does
// not reach it.
inline constexpr int MAX_UPLOAD_IMG_PIXEL_SIZE = 512;

// The bundles of the special skins and of the leg armour.
inline constexpr char SINGNATURE_NORMAL_BUNDLE[] = "SINGNATURE_NORMAL";
// A bundle's name counts to the letter, its spelling included, so the text can change only
// together with the bundle.
inline constexpr char SINGNATURE_QUELTAR_BUNDLE[] = "SINGNATURE_QUELTAR";
inline constexpr char JAPAN_FLAG_BLUE_BUNDLE[] = "JAPAN_FLAG_BLUE";
inline constexpr char JAPAN_FLAG_RED_BUNDLE[] = "JAPAN_FLAG_RED";
inline constexpr char RED_BLACK_JAPAN_AZURE_FLAG[] = "RED_BLACK_JAPAN_AZURE_FLAG";
inline constexpr char AMERICA_FLAG_BUNDLE[] = "AMERICA_FLAG";
inline constexpr char KOREA_FLAG_BUNDLE[] = "KOREA_FLAG";
inline constexpr char MALAYSIA_FLAG_BUNDLE[] = "MALAYSIA_FLAG";
inline constexpr char SRILANKA_FLAG_BUNDLE[] = "SRILANKA_FLAG";
inline constexpr char SINGNATURE_HAKATA[] = "SINGNATURE_HAKATA";
inline constexpr char SINGNATURE_YAMANASHI[] = "SINGNATURE_YAMANASHI";
inline constexpr char SINGNATURE_NAGOYA[] = "SINGNATURE_NAGOYA";
inline constexpr char CS_ARMOR_LEG[] = "CS_ARMOR_LEG";

// Limits of items and input.
inline constexpr int MAX_ITEM_LIMIT = 6;
inline constexpr int MAX_STAR = 3;
inline constexpr int MAX_ITEM = 999;
// A double holds whole numbers of 15 digits exactly, but with five decimals as well there are 20
// digits, more than it can tell apart.
inline constexpr int MAX_DIGITS_INTEGER_PART = 15;
// AmountField cuts at five decimals too, by its own MostDecimals; the two have to be changed
// together to stay equal.
inline constexpr int MAX_DIGITS_DECIMAL_PART = 5;
inline constexpr int MAX_DIGITS_INPUT_PRICE = 15;

// Kinds of item material.
inline constexpr char MATERIAL_TYPE_CHARACTERISTIC_KEY[] = "CHARACTERISTIC";
// Contains both the text before it and the one after it, so the kinds can be told apart only by
// comparing the whole text.
inline constexpr char MATERIAL_TYPE_CHARACTERISTIC_RUNTYPE_KEY[] = "CHARACTERISTIC_RUNTYPE";
inline constexpr char MATERIAL_TYPE_RUNTYPE_KEY[] = "RUNTYPE";
// A word of its own and not an empty text, so a test for emptiness does not find it.
inline constexpr char MATERIAL_TYPE_NONE_KEY[] = "NONE";

/// The player's own horses are written in it.
inline const QColor COLOR_GREEN_LIGHT = QColor::fromRgbF(0.298f, 0.953f, 0.58f);

namespace GameScene {
inline constexpr char GAME[] = "Game";
inline constexpr char LOADING[] = "Loading";
inline constexpr char LOADING_STREAMING[] = "LoadingStreaming";
// The scene is called "MainMenu", so a search for "Home" does not lead to it.
inline constexpr char HOME[] = "MainMenu";
inline constexpr char GAME_STREAMING[] = "GameStreaming";
inline constexpr char LOGIN[] = "Login";
inline constexpr char SPLASH_SCENE[] = "SplashScene";
inline constexpr char PROFILE[] = "Profile";

}  // namespace GameScene

namespace BlockchainNonceStatus {
// These short names stay out of reach of a `using namespace GameConstant` and still need
// BlockchainNonceStatus in front.
inline constexpr char PENDING[] = "PENDING";
inline constexpr char SUCCESS[] = "SUCCESS";
inline constexpr char EXPIRED[] = "EXPIRED";

}  // namespace BlockchainNonceStatus

}  // namespace Trovenna::GameConstant
