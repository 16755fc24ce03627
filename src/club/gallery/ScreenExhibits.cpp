// The club's screens that nothing but the gallery opens.
#include "club/deck/TeamDeckStorageUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/season/autoplay/MyClubSeasonCheatBoxUI.h"
#include "club/season/flow/MyClubSeasonLoadSceneUI.h"
#include "club/team/SecondLineupWidgets.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "ui/MainUI.h"
#include "ui/gallery/ClubGallery.h"

OTHER_POPUPS(MyClubSeasonCheatBoxUI)

namespace {
void ShowDecks(const Ref<SceneObject>& stage) {
    BuffManager::Decks().Update();
    UIBase::MakeUI<TeamDeckStorageUI>(stage, UIResc("TeamDeck", "TeamDeckStorageUI"))
        ->Apply(BuffManager::Decks().storage);
}

void ShowFarm(const Ref<SceneObject>& stage) {
    auto top = UIBase::MakeUI<SecondLineupTopUI>(stage, UIResc("MyClub", "SecondLineupTopUI"));
    auto page = UIBase::MakeUI<SecondLineupCardPageUI>(stage, UIResc("MyClub", "SecondLineupCardPageUI"));
    top->onTabChange = [page](LineupUI::MainTab tab) {
        auto& roster = *DataCenter::Inst::myClubMgr->roster;
        page->Apply(tab == LineupUI::MainTab::Batter ? roster.GetBatters() : roster.GetPitchers(), 0);
    };
    top->onTabChange(LineupUI::MainTab::Batter);
}

void ShowSeasonLoad(const Ref<SceneObject>& stage) {
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::SeasonLoad));
    UIBase::MakeUI<MyClubSeasonLoadSceneUI>(stage, screen)->Loading();
}

void ShowSeasonCheats(const Ref<SceneObject>&) {
    MainUI::Open<MyClubSeasonCheatBoxUI>(UI::MyClubSeasonCheatBoxUI)->Apply();
}

void ShowYears(const Ref<SceneObject>& stage) { UIBase::MakeUI<UIBase>(stage, UIResc("MyClub", "TeamSelectYearUI")); }

const bool screensAreShown = ClubGallery::Add("DeckList", ShowDecks) && ClubGallery::Add("FarmPage", ShowFarm) &&
                             ClubGallery::Add("SeasonLoad", ShowSeasonLoad) &&
                             ClubGallery::Add("SeasonCheats", ShowSeasonCheats) &&
                             ClubGallery::Add("TeamSelectYear", ShowYears);
}  // namespace
