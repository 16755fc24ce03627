#include "club/creation/TeamSelectListUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/Tween.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(TeamSelectItemUI)
COMPONENT(TeamSelectListUI)

void TeamSelectItemUI::Apply(int teamTID, Action<> onClick) {
    teamMark->Apply(teamTID);
    onClickItem = std::move(onClick);
}

void TeamSelectItemUI::SetSelected(bool isSelected, bool atOnce) {
    constexpr float smaller = 0.66f, dimmer = 0.55f, turnSeconds = 0.18f;
    const Vec3 scale(isSelected ? 1 : smaller);
    const float alpha = isSelected ? 1 : dimmer;
    UIUtil::SetActive(go_Selected, isSelected);
    if (atOnce) {
        teamMark->object().SetScale(scale);
        shade->SetAlpha(alpha);
    } else {
        Tween::Scale(teamMark->rectTransform(), scale, turnSeconds);
        Tween::Fade(shade, alpha, turnSeconds);
    }
}

void TeamSelectListUI::Apply(const TeamSelect::SetInfo& setInfo) {
    teams = setInfo.lstTeams;
    unitScollRect->Init();
    unitScollRect->RemoveAll();
    for (int page = 0; auto& team : teams) {
        auto item = unitScollRect->AddItem<TeamSelectItemUI>();
        item->object().name = Format("Team{0}", team.teamGroupTID);
        item->Apply(team.teamTID, Bind(this, [this, page] { OnPageClicked(page); }));
        ++page;
    }
    if (teams.empty()) return;
    Center(setInfo.StartPage(), true);
    scrollSnap->startPage = centered;
    scrollSnap->Initialize();
}

// An arrow says that there are more teams than can be seen on that side.
void TeamSelectListUI::Center(int page, bool atOnce) {
    constexpr int seenBeside = 2;
    const int count = int(teams.size());
    centered = page;
    for (int i = 0; i < count; ++i) unitScollRect->FindItem<TeamSelectItemUI>(i)->SetSelected(i == page, atOnce);
    UIUtil::SetActive(goLeftArrow, page > seenBeside);
    UIUtil::SetActive(goRightArrow, page < count - 1 - seenBeside);
    onPageChanged(teams[size_t(page)]);
}

// The team counts as chosen as soon as the carousel sets out for it.
void TeamSelectListUI::OnPageChanging(int page) {
    if (page == centered) return;
    AppSound::PlayUISound(UIEffectSound::MyClubTeamSlide);
    Center(page, false);
}

void TeamSelectListUI::OnPageChanged(int page) {
    AppSound::PlayUISound(UIEffectSound::MyClubTeamSelect);
    if (page != centered) Center(page, false);
}

void TeamSelectListUI::OnPageClicked(int page) {
    AppSound::PlayUISound(UIEffectSound::Select);
    scrollSnap->GoToPage(page);
}
