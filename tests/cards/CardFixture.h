#pragma once
#include <gmock/gmock.h>

#include "cards/PlayerFactory.h"
#include "cards/tables/ConditionTables.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "tests/foundation/tables/Rows.h"

// A small league of cards. Each test makes those it needs.
class CardTest : public testing::Test {
protected:
    void SetUp() override {
        std::string limits = "120\n100\n1\n";
        for (int i = 3; i < +DefaultCommonData::Max; ++i) limits += "0\n";
        DefaultCommonTBL::Inst().LoadText(limits);
    }

    struct Design {
        int cardTID;
        PlayerPosition position = PlayerPosition::CF;
        int rating = 60;  // of everything
        int playerTID = 0;
        std::string name = "Kim";
        int year = 2019, kind = 1, teamGroup = 3;
        PlayerHand hand{};
        PlayerPitcherHand throwHand{};
    };
    static void Load(const std::vector<Design>& designs) {
        std::vector<PlayerData> players;
        std::vector<PlayerStatData> stats;
        std::vector<PlayerBallStatData> balls;
        std::vector<PlayerPositionData> positions;
        for (auto& d : designs) {
            players.push_back({.cardTID = d.cardTID,
                               .cardGroupTID = 1,
                               .cardClassTID = 1,
                               .cardKindTID = d.kind,
                               .playerTID = d.playerTID ? d.playerTID : d.cardTID,
                               .year = d.year,
                               .teamGroupTID = d.teamGroup,
                               .teamTID = d.year * 100 + d.teamGroup,
                               .name = d.name,
                               .backNO = 7,
                               .mainposition = d.position,
                               .hithand = d.hand,
                               .throwhand = d.throwHand});
            auto& stat = stats.emplace_back(PlayerStatData{.cardTID = d.cardTID, .overall = d.rating});
            stat.stats.fill(d.rating);
            stat.detailStats.fill(d.rating);
            balls.push_back({.cardTID = d.cardTID, .ballStat = {{{11, {50, 60}}, {0, {1, 1}}, {13, {70, 71}}}}});
            auto& position = positions.emplace_back(PlayerPositionData{.TID = d.cardTID}).position;
            position.fill(48);
            position[+d.position] = 90;
        }
        LoadRows<PlayerStatTBL>(stats);
        LoadRows<PlayerBallStatTBL>(balls);
        LoadRows<PlayerPositionTBL>(positions);
        LoadRows<PlayerTBL>(players);
    }
    // What the team decks 1, 2 and so on add to contact.
    static void LoadDeckEffects(const std::vector<int>& contacts) {
        std::vector<TeamDeckEffectData> effects;
        for (int contact : contacts) {
            auto& effect = effects.emplace_back(TeamDeckEffectData{.TID = int(effects.size()) + 1});
            for (auto part : {PlayerDetailStat::B_ContactHit, PlayerDetailStat::B_BatControl})
                effect.addStat.detailStats[+part] = contact;
        }
        LoadRows<TeamDeckEffectTBL>(effects);
    }
    static Shared<PlayerBase> Make(const Design& design) {
        Load({design});
        return PlayerFactory::BuildNewCard(design.cardTID);
    }
};
