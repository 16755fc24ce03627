/*
 * Maps a kind of card to the pictures, icons and text effects that draw it, with one set for the
 * large card and one for the small.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(CardType, normal, special, max)

struct PlayerCardResouceData {
    int cardKindTID = 0;
    // Not a real type: it stands until a row's own value is read.
    CardType cardKindType = CardType::max;
    int card_Large_ovrEffTID = 0, card_Small_ovrEffTID = 0;  // text effects of the overall
    std::string cardBG_Large, cardnameBG_Large, cardBG_Small, cardnameBG_Small;
    std::string cardKindIcon;
    std::string cardEff_L_Front, cardEff_L_Back, cardEff_S_Front, cardEff_S_Back;
    std::string cardKindTag;
    bool isCardString = false;  // the card shows its title
    std::string cardKindIconSmall;

    // Cells are taken in this order, so a new field must be listed where its column stands; the
    // small icon comes last, far from cardKindIcon.
    COLUMNS(cardKindTID, cardKindType, card_Large_ovrEffTID, card_Small_ovrEffTID, cardBG_Large, cardnameBG_Large,
            cardBG_Small, cardnameBG_Small, cardKindIcon, cardEff_L_Front, cardEff_L_Back, cardEff_S_Front,
            cardEff_S_Back, cardKindTag, isCardString, cardKindIconSmall)
};

// What the cards of a kind look like.
class PlayerCardResouceTBL
    : public KeyedTable<PlayerCardResouceTBL, PlayerCardResouceData, &PlayerCardResouceData::cardKindTID> {};
