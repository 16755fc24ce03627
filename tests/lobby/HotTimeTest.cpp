#include "foundation/app/DataCenter.h"
#include "runtime/draw/Texture.h"
#include "runtime/ui/Image.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/tags/BusinessEventTagUIManager.h"

using BusinessEvent::HotTimeValue;

namespace {
struct HotTime : ShownTest {};
}  // namespace

TEST_F(HotTime, ATagTellsHowMuchMoreAMatchPays) {
    using enum BusinessEvent::Type;
    auto& events = *(DataCenter::Inst::eventMgr = MakeShared<BusinessEvent::Instance>());
    auto& tag = Show(R"(<BusinessEventTagUI tagType="HotTime"
                         eventTypes="HotTime_VersusHighlight_Gold, HotTime_VersusAction_Gold"/>)");
    auto rate = [&] {
        BusinessEventTagUIManager::Refresh();
        if (!tag.childCount() || !tag.child(0).isShown()) return std::string("none");
        auto picture = tag.child(0).GetAllBelow<Image>().front()->GetSprite();
        return picture ? picture->name : "no rate";
    };
    EXPECT_EQ(rate(), "none");
    events.Add(HotTime_VersusAction_Gold, HotTimeValue{3}, 60);
    EXPECT_EQ(rate(), "BM_TAG_TXT_003");
    events.Add(HotTime_VersusHighlight_Gold, HotTimeValue{2}, 5);
    events.Add(Max, BusinessEvent::Utility::GetData(Max, 4), 60);
    EXPECT_EQ(rate(), "BM_TAG_TXT_002") << "the first of its list";
    Seconds(6);
    EXPECT_EQ(rate(), "BM_TAG_TXT_003");
    events.Add(HotTime_VersusAction_Gold, HotTimeValue{0}, 60);
    EXPECT_EQ(rate(), "none");
    DataCenter::Inst::eventMgr = nullptr;
}
