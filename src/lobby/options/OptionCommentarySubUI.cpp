#include "lobby/options/OptionCommentarySubUI.h"

#include "presentation/sound/AppSound.h"
#include "presentation/sound/CommentatorTypeTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(OptionCommentarySubUI)

void OptionCommentarySubUI::Apply(const CommentatorTypeData& data, bool isAction) {
    tID = data.tID;
    std::string caster = AppString::GetString(data.casterStringID);
    if (isAction)
        UIUtil::SetText(label_Name, "{0} / {1}", caster, AppString::GetString(data.commentaryStringID));
    else
        UIUtil::SetText(label_Name, caster);
}

void OptionCommentarySubUI::OnSelect(int current) { UIUtil::SetActive(go_Select, tID == current); }

void OptionCommentarySubUI::OnClickSelect() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickSelect(tID);
}
