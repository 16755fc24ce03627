#pragma once
#include <gmock/gmock.h>

#include "foundation/tables/TableRegister.h"
#include "match/data/Exhibition.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/data/ResumedGame.h"
#include "match/rules/simulator/MatchSimulator.h"

// A match of two clubs of the league without bodies. Tests may change `data` before they begin it.
class StatisticalMatch : public testing::Test {
protected:
    StatisticalMatch() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
        data = Match::Exhibition().Describe();
    }
    ~StatisticalMatch() override { Match::Instance::Destroy(); }

    void Begin() {
        Match::Instance::Destroy();
        Match::Instance::Initialize(data, nullptr, true);
        Match::TakeUpGame(*data->gameLoader, match(), true);
        simulator().GameStart();
    }
    Match::GameLoader& loader() { return *data->gameLoader; }
    static Match::GameManager& match() { return *Match::Instance::gameMgr; }
    static Match::MatchSimulator& simulator() { return *Match::Instance::matchSimulator; }
    static Match::GameInfo& info() { return *match().gameInfo; }
    static Match::Team& away() { return *match().awayTeam; }
    static Match::Team& home() { return *match().homeTeam; }
    int Batter(FieldType side, int slot) { return data->teamMgr.GetTeam(side)->GetLineupBatter(slot)->cardTID(); }
    int Pitcher(FieldType side, int slot) { return data->teamMgr.GetTeam(side)->GetLineupPitcher(slot)->cardTID(); }

    Shared<Match::DataManager> data;
};
