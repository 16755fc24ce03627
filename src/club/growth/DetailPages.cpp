// The pages of a card's detail box on which its club works on it.
#include "cards/PlayerBase.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "club/growth/CardWork.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "club/growth/training/MyClubPromoteTrainingScene.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "club/scene/MyClubScene.h"
#include "protocol/club/Cards.h"

using Detail = PlayerDetailBoxUI;

static void MakeTraining(Detail& box) {
    auto page = box.MakePage<PlayerDetailPromoteUI>(Detail::UIType::Training, "PlayerDetailPromoteUI");
    page->onExpUp = [](const Shared<PlayerBase>& card) { Net::GProtocol::OnSend_R_MYCLUB_CARD_EXPUP(card->cardUID); };
    page->onTraining = CardWork::Train;
    page->onUpgrade = CardWork::Upgrade;
    page->onClickMove = Bind(&box, [&box](MyClubSubSceneType place) {
        const int cardUID = box.shownInfo().pBase->cardUID;
        box.LeaveTo(+place);
        if (auto training = MyClubScene::Current<MyClubPromoteTrainingScene>()) training->Pick(cardUID);
    });
}
static const bool hasTraining =
    Detail::AddPage(Detail::UIType::Training, {MakeTraining, [](UIBase& page, const Detail::SetInfo& info) {
                                                   static_cast<PlayerDetailPromoteUI&>(page).Apply(info.pBase);
                                               }});

static void MakeMentoring(Detail& box) {
    auto page = box.MakePage<PlayerDetailMentoringUI>(Detail::UIType::Mentoring, "PlayerDetailMentoringUI");
    page->onClickSkillLevelUp = Bind(&box, [&box](int slotIdx) { CardWork::Teach(box.shownInfo().pBase, slotIdx); });
}
static const bool hasMentoring =
    Detail::AddPage(Detail::UIType::Mentoring, {MakeMentoring, [](UIBase& page, const Detail::SetInfo& info) {
                                                    auto& skills = static_cast<PlayerDetailMentoringUI&>(page);
                                                    skills.Apply(info.pBase, info.isMyPlayer);
                                                }});
