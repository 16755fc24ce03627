/*
 * Brings a club to the season's main screen with two quick tickets, for tests that work on the
 * screens themselves. Begin has to come before OpenQuickGame, which pays from the stack that Begin
 * has noted in ticketUID. Both end in Reaches, which runs frames until the wanted place is there
 * and the waiting sign is gone.
 */
#pragma once
#include "club/season/flow/SeasonFlow.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/season/SeasonInfo.h"
#include "tests/club/InClub.h"

OTHER_POPUPS(PlayMissionDetailBoxUI)

// The season's own screens with the real service.
struct InSeason : InClub {
    static constexpr int quickTicket = 14;

    static SeasonManager& season() { return MyClub::Utility::seasonMgr(); }
    static MyClub::Season::ScheduleManager& league() { return season().scheduleMgr; }

    bool Reaches(Place place) {
        return Until([=] {
            Stage::Frame(0.1f);
            return where() == place && !MainUI::IsActiveUI(UI::Waiting);
        });
    }
    bool Begin(int level = 1) {
        if (!Found()) return false;
        store.Run("DELETE FROM item WHERE tid = ?", quickTicket);  // those of a new account
        ticketUID = GiveItem(quickTicket, 2);
        // Reload has to follow the changes to the store, as the client still holds the items it
        // loaded earlier.
        if (!Reload() || !Visit(Place::SeasonLoad) || !Reaches(Place::SeasonStart)) return false;
        Net::GProtocol::OnSend_R_SEASON_START(level, club().teamTID);
        const bool isThere = Reaches(Place::SeasonMatchMain);
        MainUI::InactiveUI(UI::PlayMissionDetailBoxUI);
        return isThere;
    }
    bool OpenQuickGame() {
        MyClub::Season::SendMatchStart(Match::PlayType::Quick, {}, ticketUID, true);
        return Reaches(Place::SeasonMatchQuick);
    }

    int ticketUID = 0;
};
