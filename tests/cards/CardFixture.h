#pragma once
#include <gmock/gmock.h>

#include "cards/PlayerFactory.h"
#include "cards/tables/ConditionTables.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "runtime/base/Format.h"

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
        std::string players, stats, balls, positions;
        for (auto& d : designs) {
            players += Format("{0},1,1,{1},{2},{3},{4},", d.cardTID, d.kind, d.playerTID ? d.playerTID : d.cardTID,
                              d.year, d.teamGroup);
            players += Format("{0},{1},7,{2},{3},{4},0,0,0,0,0,photo,path,emblem,0,0,back,title\n",
                              d.year * 100 + d.teamGroup, d.name, +d.position, +d.hand, +d.throwHand);
            stats += Format("{0},0,0,{1}", d.cardTID, d.rating);
            for (int i = 0; i < 31; ++i) stats += Format(",{0}", d.rating);
            balls += Format("{0},11,50,60,0,1,1,13,70,71,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0", d.cardTID);
            positions += ToText(d.cardTID);
            for (int i = 2; i < +PlayerPosition::Max; ++i) positions += i == +d.position ? ",90" : ",48";
            for (auto* text : {&stats, &balls, &positions}) *text += "\n";
        }
        PlayerStatTBL::Inst().LoadText(stats);
        PlayerBallStatTBL::Inst().LoadText(balls);
        PlayerPositionTBL::Inst().LoadText(positions);
        PlayerTBL::Inst().LoadText(players);
    }
    static Shared<PlayerBase> Make(const Design& design) {
        Load({design});
        return PlayerFactory::BuildNewCard(design.cardTID);
    }
};
