#include "match/screens/opening/GameCasterInfoUI.h"

#include "facts/match/DataManager.h"
#include "foundation/settings/GameSetting.h"
#include "match/flow/Instance.h"
#include "presentation/sound/CommentatorTypeTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(GameCasterInfoUI)

void GameCasterInfoUI::Apply(State) {
    const bool isSimulated = Match::Instance::dataMgr->playType == Match::PlayType::Simulation;
    auto pair =
        CommentatorTypeTBL::GetData(isSimulated ? GameSetting::highlightCommentary : GameSetting::actionCommentary);
    if (!pair) return;
    const auto portraits = UIUtil::GetAtlas("InGame");
    UIUtil::SetText(label_Caster, pair->casterStringID);
    UIUtil::SetImage(sprite_Caster, portraits, pair->casterResc);
    UIUtil::SetActive(go_Commentary, !isSimulated);
    UIUtil::SetText(label_Commentary, pair->commentaryStringID);
    UIUtil::SetImage(sprite_Commentary, portraits, pair->commentaryResc);
}
