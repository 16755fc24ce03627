/*
 * Opens a full-screen popup that shows one of several result pages and borrows the top bar while
 * it is up. Open saves the bar's state, puts its own title and close action there and then picks
 * the page; ClosePopup gives the bar back. Each way out has to go through ClosePopup, or the bar
 * keeps this box's title.
 */
#include "club/season/finale/pages/SeasonSeriesResultBoxUI.h"

#include "club/season/finale/pages/SeasonSeriesResultGoldenGlovesUI.h"
#include "club/season/finale/pages/SeasonSeriesResultMVPUI.h"
#include "club/season/finale/pages/SeasonSeriesResultPRRankUI.h"
#include "club/season/finale/pages/SeasonSeriesResultPSRankUI.h"
#include "club/season/finale/pages/SeasonSeriesResultPlayerRankUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(SeasonSeriesResultBoxUI)
POPUP(SeasonSeriesResultBoxUI, 149, Popup::Page, 899, UIResc("Season", "SeasonSeriesResultBoxUI"))

void SeasonSeriesResultBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<SeasonSeriesResultBoxUI>(UI::SeasonSeriesResultBoxUI);
    if (!box) return;
    // Saved only once the box exists, and before Active overwrites it, so that each save is
    // matched by the load in ClosePopup.
    MainTopUI::SavePrevInfo();
    MainTopUI::Active(title, Bind(box.get(), &SeasonSeriesResultBoxUI::ClosePopup));
    MainTopUI::DisableHome();
    box->RefreshPage(setInfo);
}

// Only the pages that hook up callbacks need this.
void SeasonSeriesResultBoxUI::Init() {
    pitcherRankUI->Init();
    batterRankUI->Init();
    postSeasonRankUI->Init();
}

void SeasonSeriesResultBoxUI::RefreshPage(SetInfo setInfo) {
    // Switches a panel on or off, and fills it only if it is the chosen one. The details are
    // whatever that panel's Apply takes.
    auto offer = [&](PageUI page, const auto& panel, auto... details) {
        panel->SetActive(page == setInfo.curPage);
        if (page == setInfo.curPage) panel->Apply(details...);
    };
    offer(PageUI::PitcherRank, pitcherRankUI, false);
    offer(PageUI::BatterRank, batterRankUI, true);
    offer(PageUI::GoldenGloves, goldenGlovesUI);
    offer(PageUI::SeiresMVP, seiresMVPUI, setInfo.isPostSeason);
    offer(PageUI::PennantRaceRank, pennantRankUI);
    offer(PageUI::PostSeasonRank, postSeasonRankUI);
    // Max matches no panel, so all are off by now and the box closes again.
    if (setInfo.curPage == PageUI::Max) ClosePopup();
}

void SeasonSeriesResultBoxUI::ClosePopup() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    MainTopUI::LoadPrevInfo();
    SetActive(false);
}
