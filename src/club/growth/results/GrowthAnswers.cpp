// The result of each kind of growth is shown from here, wherever the player asked for it.
#include "cards/utility/TextUtility.h"
#include "club/growth/enhance/MyClubPromoteEnhanceEffectBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceScene.h"
#include "club/growth/results/MyClubPromoteSkillLevelUpBoxUI.h"
#include "club/growth/results/PlayerTrainingResetResultBoxUI.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/CardPackets.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using LastResults = const MyClub::CardResults&;

Shared<PlayerBase> OwnCard(int cardUID) { return DataCenter::Inst::myClubMgr->roster->FindCard(cardUID); }

void OnGrown(uint16_t answer, void (*show)(LastResults)) {
    DataGlobalProtocol::Received(answer).Add([show](const Net::Result& result) {
        if (result.isOK()) show(DataCenter::Inst::myClubMgr->cardResults);
    });
}

void TellWhoHasLeft(const MyClub::GivenUp& cards, int ofOne, int ofMany) {
    using Manage::Utility::GetStringFormat;
    if (!cards.first) return;
    const int64_t before = cards.now - cards.gained;
    auto year = cards.first->ToYearString();
    MessageBoxUI::Open(
        MsgType::Ok,
        cards.count == 1
            ? GetStringFormat(ofOne, year, cards.first->name(), cards.gained, before, cards.now)
            : GetStringFormat(ofMany, year, cards.first->name(), cards.count - 1, cards.gained, before, cards.now));
}

bool ListenToGrowth() {
    using namespace Net;
    OnGrown(A_MYCLUB_CARD_TRAINING::id, [](LastResults last) {
        PlayerTrainingResultEffectBoxUI::Open(OwnCard(last.training.cardUID), last.training);
    });
    OnGrown(A_MYCLUB_CARD_UPGRADE::id, [](LastResults last) {
        if (last.beforeUpgrade)
            PlayerTrainingResultEffectBoxUI::Open(last.beforeUpgrade, OwnCard(last.beforeUpgrade->cardUID));
    });
    OnGrown(A_MYCLUB_CARD_SKILL_LEVELUP::id,
            [](LastResults last) { MyClubPromoteSkillLevelUpBoxUI::Open(last.skillLevelUp); });
    OnGrown(A_MYCLUB_CARD_TRAINING_RESET::id, [](LastResults last) {
        if (last.beforeReset)
            PlayerTrainingResetResultBoxUI::Open(last.beforeReset, OwnCard(last.beforeReset->cardUID));
    });
    OnGrown(A_MYCLUB_CARD_ENHANCE::id, [](LastResults last) {
        if (MyClubScene::Current<MyClubPromoteEnhanceScene>())
            MyClubPromoteEnhanceEffectBoxUI::Open(OwnCard(last.enhance.cardUID), last.enhance);
    });
    OnGrown(A_MYCLUB_CARD_CHANGE_TRAINING::id, [](LastResults last) {
        TellWhoHasLeft(last.givenUp, Texts::leftForTrainingPoints, Texts::severalLeftForTrainingPoints);
    });
    OnGrown(A_MYCLUB_CARD_CHANGE_SKILLPOINT::id, [](LastResults last) {
        TellWhoHasLeft(last.givenUp, Texts::leftForSkillPoints, Texts::severalLeftForSkillPoints);
    });
    return true;
}

[[maybe_unused]] const bool listensToGrowth = ListenToGrowth();
}  // namespace
