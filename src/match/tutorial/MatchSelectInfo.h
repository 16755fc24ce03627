#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/base/BitFlag.h"
#include "foundation/resources/UIResc.h"
#include "runtime/object/Action.h"

// What a mode offers in the SingleMatchSelectBoxUI, and what the user chose there.
struct MatchSelectInfo {
    static constexpr int playInning = 2, maxPlayCount = 20;

    // Offers it for several matches in a row.
    void SetAutoPlayType(Match::PlayType type, bool isTicketCheck) {
        autoFlag.Active(+type);
        if (isTicketCheck) checkFlag.Active(+type);
    }
    bool needsTicket() const { return checkFlag[+playType]; }

    Match::PlayType playType = Match::PlayType::Play;
    int playCount = maxPlayCount;
    int quickTicketUID = 0, quickTicketTID = 0, quickTicketCount = 0;
    ShopIntro shopIntroType = ShopIntro::None;
    UIResc rescData{"GamePlay", "SingleMatchSelectBoxUI"};
    Bit32Flag checkFlag, autoFlag;  // by PlayType
    Action<const MatchSelectInfo&> onMatchStat;
    Action<ShopIntro> onOpenShop;
};
