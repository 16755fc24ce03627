#pragma once
#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "tests/lobby/Lobby.h"
#include "tests/ui/Shown.h"

// The league's real cards on the screen, without a service.
struct WithCards : WithLobby {
    WithCards() { lobby->SetActive(false); }

    static Shared<PlayerBase> ClubCard(const PlayerData& design) {
        auto card = PlayerFactory::BuildNewCard(design.cardTID);
        card->MyClubInfoInit();
        card->ApplyCondition(2, 0, 3);
        return card;
    }
    template <class Test>
    static Shared<PlayerBase> ClubCardWith(Test test) {
        return ClubCard(*std::ranges::find_if(PlayerTBL::GetDatas(), test));
    }
    static Shared<PlayerBase> OfKind(int kind) {
        return ClubCardWith([=](auto& design) { return design.cardKindTID == kind; });
    }
    static bool Reads(const std::string& text) {
        return ("\n" + Shown()).find("\n" + text + "\n") != std::string::npos;
    }
};
