#include "ui/locks/ContentsLockRC.h"

#include "facts/locks/ContentsLock.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"

COMPONENT(ContentsLockRC)

void ContentsLockRC::Apply(const ContentsLockUI& options) {
    contentsID = options.contentsID;
    lockUIType = options.lockUIType;
    includeSystemLock = options.includeSystemLock;
    if (image_Block) image_Block->receivesTouches = options.raycastTarget;
    UIUtil::SetActive(image_Round, !options.iconOnly);
    UIUtil::SetActive(text_Desc, !options.iconOnly);
    if (image_Icon) image_Icon->object().SetScale(Vec3(options.iconSizeRate));
    Align(options);
    Refresh();
}

void ContentsLockRC::Align(const ContentsLockUI& options) {
    using enum LineGroup::Align;
    struct {
        LineGroup::Align down, across;
    } places[] = {{}, {Start, End}, {Center, End}, {End, End}, {End, Center}};
    if (!contents) return;
    contents->padding.x = contents->padding.z = options.horizontalSpacing;
    if (options.lockUIAlignment != ContentsLock::LockUIAlignment::Default) {
        contents->align = places[+options.lockUIAlignment].down;
        contents->crossAlign = places[+options.lockUIAlignment].across;
    }
    contents->Changed();
}

void ContentsLockRC::ForceLock(bool isLock) {
    isForceLock = isLock;
    Refresh();
}

bool ContentsLockRC::IsLockWithForced() const { return isForceLock || ContentsLock::IsLock(contentsID); }

// Only the part's own lock shows here, not that of the wider part it belongs to.
void ContentsLockRC::Refresh() {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    auto* lock = locks ? locks->GetLockData(contentsID) : nullptr;
    bool isClosed = isForceLock && includeSystemLock;
    SetActive(isClosed || (lock && lock->isValid()));
    UIUtil::SetText(text_Desc, isClosed || !lock ? "" : GetText(*lock));
}

std::string ContentsLockRC::GetText(const ContentsLock::LockData& lock) const {
    constexpr int championship = 300000000;
    bool isTag = lockUIType == ContentsLock::LockUIType::Tag;
    switch (lock.type) {
        case ContentsLock::LockType::Custom:
            return contentsID == championship ? AppString::GetString(Texts::clubOpensInMarch) : lock.customDesc;
        case ContentsLock::LockType::Level:
            return Format(isTag ? "Lv.{0} " : AppString::GetString(Texts::unlocksAtLevel), lock.unlockLevel);
        default: return "";
    }
}
