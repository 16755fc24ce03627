/*
 * Lists the goals of one kind for a mode, with a row for each goal and a text in place of the rows
 * when there are none. The list fetches its goals from PlayMissionPresenter each time it is
 * applied and builds its rows anew. A row fills its texts and reward first, then its mark and, if
 * the goal has a card, its player.
 */
#include "match/missions/PlayMissionDetailListUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "match/missions/PlayMissionLook.h"
#include "match/missions/PlayMissionPresenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/PlayMissions.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(PlayMissionDetailItemUI)
COMPONENT(PlayMissionDetailListUI)

void PlayMissionDetailItemUI::Apply(int order, const PlayMissionItem& item) {
    // Rows alternate: 0, 2 and 4 get Custom0, 1 and 3 get Custom1.
    image_Bg->SetColorOption(order % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetText(text_Content, item.missionProgressDesc());
    UIUtil::SetText(text_SubContent, item.subDescription());
    PlayMissionLook::ShowReward(
        rewardUI, item, item.isForPlayer() ? UnitItemUI::NameType::COUNT : UnitItemUI::NameType::NAMExCOUNT, true);
    ApplyClear(item);
    ApplyPlayer(item);
}

void PlayMissionDetailItemUI::ApplyClear(const PlayMissionItem& item) {
    constexpr int plain = 6, good = 12;
    UIUtil::SetColor(text_Content, item.isDone() ? good : plain);
    // The mark stands on each goal that is done, but it pops up only while the state is Clear.
    PlayMissionLook::ShowClear(group_Clear, item, item.state() == MissionItem::State::Clear);
}

void PlayMissionDetailItemUI::ApplyPlayer(const PlayMissionItem& item) {
    const auto card = item.TargetPb();
    UIUtil::SetActive(group_Player, bool(card));
    // The parts below belong to the hidden group, and there is no card to fill them from.
    if (!card) return;
    unitPlayer->Apply(card);
    Manage::Utility::SetTagImage(image_Grade_Icon, card->cardKindTID());
    UIUtil::SetText(text_Position_Name, Manage::Utility::GetPositionName(card->position()));
}

void PlayMissionDetailListUI::Apply(Mission::Play::ContentsType playType) {
    const auto items = PlayMissionPresenter::GetMissionItems(playType, missionType);
    // Old rows go first, or a second Apply would add the goals again below them.
    scrollRectUI->RemoveAll();
    for (int order = 0; auto& item : items) scrollRectUI->AddItem<PlayMissionDetailItemUI>()->Apply(order++, item);
    scrollRectUI->ResetPosition();
    UIUtil::SetActive(group_Empty, items.empty());
    if (items.empty()) ShowEmpty(playType);
}

// On the ladder the team's goal is chosen last, when the opponent is known. Placement matches have no goals at all.
void PlayMissionDetailListUI::ShowEmpty(Mission::Play::ContentsType playType) {
    // Outside the ladder an empty list needs no further reason.
    if (playType != Mission::Play::ContentsType::MyClubVersusAction)
        return UIUtil::SetText(text_Empty, Texts::noTeamGoal);
    // Asks for goals of the other kinds. If there is one, only the team's is still to come; if
    // there is none at all, the club hasn't been placed yet.
    const bool hasOthers = !PlayMissionPresenter::GetMissionItems(playType).empty();
    UIUtil::SetText(text_Empty, hasOthers ? Texts::teamGoalComesWithOpponent : Texts::goalsBeginOncePlaced);
}
