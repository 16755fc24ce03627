#pragma once
#include "cards/PlayerFactory.h"
#include "facts/club/PromoteUtility.h"
#include "tests/protocol/Player.h"

// The league's tables, a wallet, and cards to let grow.
struct WithGrowth : WithPlayer {
    // A batter of a basic kind in a club, who has a better card that season or hasn't.
    static Shared<PlayerBase> Grower(bool hasBetterCard = true) {
        for (auto& design : PlayerTBL::GetDatas()) {
            auto card = PlayerFactory::BuildNewCard(design.cardTID);
            card->MyClubInfoInit();
            if (!card->isPitcher() && card->myClubInfo->training.isGrowing() &&
                MyClub::Growth::UpgradeDesigns(design).empty() != hasBetterCard)
                return card;
        }
        return {};
    }
};
