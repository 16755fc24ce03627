#pragma once
#include <functional>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"

class PlayerBase;
class TeamRecord;
namespace Tavo::DB {
class DataBaseReader;
}

// While it lives, the season records that this machine keeps can be read into the teams of a season.
class MyClubSceneDataBase {
public:
    struct SeasonCard {
        Shared<PlayerBase> card;  // none when no team has it
        TeamRecord* teamRecord = nullptr;
    };

    MyClubSceneDataBase();
    ~MyClubSceneDataBase();
    MyClubSceneDataBase(const MyClubSceneDataBase&) = delete;

    bool OnExec_SELECT_MYCLUB_SEASON_RECORD();  // false when they couldn't be read

    std::function<SeasonCard(int cardUID)> findPlayerInTeam;
    Action<> onRecordsRead;

private:
    void OnRead_SELECT_MYCLUB_SEASON_RECORD(Tavo::DB::DataBaseReader& reader);
};
