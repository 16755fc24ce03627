#include "club/team/SecondLineupWidgets.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "ui/gallery/ClubGallery.h"

COMPONENT(SecondLineupTopUI)
COMPONENT(SecondLineupCardPageUI)

void SecondLineupTopUI::OnBatters(bool on) {
    if (on) onTabChange(LineupUI::MainTab::Batter);
}

void SecondLineupTopUI::OnPitchers(bool on) {
    if (on) onTabChange(LineupUI::MainTab::Pitcher);
}

int SecondLineupCardPageUI::Apply(const PlayerList& cards, int start) {
    size_t next = size_t(start);
    for (auto& cardUI : cardUIs) {
        cardUI->SetActive(next < cards.size());
        if (next < cards.size()) cardUI->SetPlayer(cards[next]);
        cardUI->onClickCard.Set(onPlayerSelect);
        ++next;
    }
    return int(next);
}

static const bool farmPageShown = ClubGallery::Add("FarmPage", [](const Ref<SceneObject>& stage) {
    auto top = UIBase::MakeUI<SecondLineupTopUI>(stage, UIResc("MyClub", "SecondLineupTopUI"));
    auto page = UIBase::MakeUI<SecondLineupCardPageUI>(stage, UIResc("MyClub", "SecondLineupCardPageUI"));
    top->onTabChange = [page](LineupUI::MainTab tab) {
        auto& roster = *DataCenter::Inst::myClubMgr->roster;
        page->Apply(tab == LineupUI::MainTab::Batter ? roster.GetBatters() : roster.GetPitchers(), 0);
    };
    top->onTabChange(LineupUI::MainTab::Batter);
});
