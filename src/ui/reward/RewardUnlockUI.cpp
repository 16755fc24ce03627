#include "ui/reward/RewardUnlockUI.h"

#include "foundation/AppString.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "texts/Market.h"
#include "ui/UIUtil.h"

COMPONENT(RewardUnlockUI)

void RewardUnlockUI::SetInfo::Add(const std::vector<ContentsLock::LockData>& opened) {
    // What is closed for everybody doesn't open with a level.
    for (auto& part : opened)
        if (!ContentsLock::IsLock(part.contentsID)) lst.push_back(part);
    titleID = Texts::nowOpen;
}

void RewardUnlockUI::Apply(const SetInfo& setInfo) {
    if (!setInfo.isValid()) return;
    std::string names, descriptions;
    for (auto& part : setInfo.lst) {
        names += (names.empty() ? "" : " · ") + AppString::GetString(part.unlockTitleID);
        descriptions += (descriptions.empty() ? "" : "\n") + AppString::GetString(part.unlockDescID);
    }
    UIUtil::SetText(label_Name, names);
    UIUtil::SetText(label_RewardDesc, descriptions);
}

bool RewardUnlockUI::isPlayEnd() const { return !anim->isPlaying(); }
