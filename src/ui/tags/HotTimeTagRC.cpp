#include "ui/tags/HotTimeTagRC.h"

#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(HotTimeTagRC)

void HotTimeTagRC::Refresh(BusinessEvent::Type type) {
    constexpr int highest = 4;
    auto* event = DataCenter::Inst::eventMgr->Get(type);
    if (event && event->isValid() && event->value.rewardRate <= highest)
        UIUtil::SetImage(sprite_Rate, "Event", Format("BM_TAG_TXT_00{0}", event->value.rewardRate));
}
