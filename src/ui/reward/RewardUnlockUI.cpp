#include "ui/reward/RewardUnlockUI.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "texts/Market.h"
#include "ui/UIUtil.h"

COMPONENT(RewardUnlockUI)

void RewardUnlockUI::SetInfo::Add(const std::vector<ContentsLock::LockData>& opened) {
    // What is closed for everybody doesn't open with a level.
    auto first = std::ranges::find_if(opened, [](auto& part) { return !ContentsLock::IsLock(part.contentsID); });
    if (first != opened.end()) lst = {*first};
    titleID = Texts::nowOpen;
}

void RewardUnlockUI::Apply(const SetInfo& setInfo) {
    if (!setInfo.isValid()) return;
    UIUtil::SetText(label_Name, setInfo.lst.front().unlockTitleID);
    UIUtil::SetText(label_RewardDesc, setInfo.lst.front().unlockDescID);
}

bool RewardUnlockUI::isPlayEnd() const { return !anim->isPlaying(); }
