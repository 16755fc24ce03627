// The pages of a card's detail box on which its club works on it.
#include "cards/PlayerBase.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "protocol/club/Cards.h"

using namespace Net::GProtocol;
using Detail = PlayerDetailBoxUI;

static void MakeTraining(Detail& box) {
    auto page = box.MakePage<PlayerDetailPromoteUI>(Detail::UIType::Training, "PlayerDetailPromoteUI");
    page->onExpUp = [](const Shared<PlayerBase>& card) { OnSend_R_MYCLUB_CARD_EXPUP(card->cardUID); };
    page->onTraining = [](const Shared<PlayerBase>& card, int type, PlayerStat stat, PlayerDetailStat detailStat) {
        OnSend_R_MYCLUB_CARD_TRAINING(card->cardUID, type, stat, detailStat);
    };
    page->onUpgrade = [](const Shared<PlayerBase>& card, int type) {
        OnSend_R_MYCLUB_CARD_UPGRADE(card->cardUID, type);
    };
    page->onClickMove = Bind(&box, [&box](MyClubSubSceneType place) { box.LeaveTo(+place); });
}
static const bool hasTraining =
    Detail::AddPage(Detail::UIType::Training, {MakeTraining, [](UIBase& page, const Detail::SetInfo& info) {
                                                   static_cast<PlayerDetailPromoteUI&>(page).Apply(info.pBase);
                                               }});

static void MakeMentoring(Detail& box) {
    auto page = box.MakePage<PlayerDetailMentoringUI>(Detail::UIType::Mentoring, "PlayerDetailMentoringUI");
    page->onClickSkillLevelUp = Bind(
        &box, [&box](int slotIdx) { OnSend_R_MYCLUB_CARD_SKILL_LEVELUP(box.shownInfo().pBase->cardUID, slotIdx); });
}
static const bool hasMentoring =
    Detail::AddPage(Detail::UIType::Mentoring, {MakeMentoring, [](UIBase& page, const Detail::SetInfo& info) {
                                                    auto& skills = static_cast<PlayerDetailMentoringUI&>(page);
                                                    skills.Apply(info.pBase, info.isMyPlayer);
                                                }});
