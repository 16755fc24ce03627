#pragma once
#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerAbleSeaonableTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "facts/club/PromoteUtility.h"
#include "tests/cards/Designs.h"
#include "tests/protocol/Player.h"

// The league's tables, a wallet, and cards to let grow.
struct WithGrowth : WithPlayer {
    // A batter of a basic kind in a club.
    static Shared<PlayerBase> Grower() {
        for (auto& design : PlayerTBL::GetDatas()) {
            auto card = PlayerFactory::BuildNewCard(design.cardTID);
            card->MyClubInfoInit();
            if (!card->isPitcher() && card->myClubInfo->training.isGrowing()) return card;
        }
        return {};
    }
    // The same in a league that knows no better cards.
    static Shared<PlayerBase> GrowerWithoutBetterCards() {
        KeepDesigns([](auto& design) { return !PlayerDefineKindTBL::GetData(design.cardKindTID)->isUpgradeMake; });
        auto card = Grower();
        PlayerAbleSeaonableTBL::Inst().LoadText(Format("{0},False\n", card->cardTID()));
        return card;
    }
};
