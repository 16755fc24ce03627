#include "lobby/shop/ShopUtility.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/shop/ShopTables.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "platform/sdk/TPSDK.h"
#include "texts/ShopScreens.h"
#include "texts/String.h"

namespace Shop::Utility {
namespace {
// His own club stands out among the others.
std::string NameOf(const RuleFilterData& choice) {
    const bool isOwnClub = choice.type == FilterKind::Team && choice.min == DataCenter::Inst::myClubMgr->teamGroupTID;
    return isOwnClub ? Manage::Utility::GetStringFormat(Texts::yourOwnClub, AppString::GetString(choice.nameStringNo))
                     : AppString::GetString(choice.nameStringNo);
}
}  // namespace

std::vector<std::string> GetFilterByRuleKind(int tID) {
    using enum FilterKind;
    static const std::map<FilterKind, int> anyOf{
        {Year, Texts::anyYear}, {CardKind, Texts::anyTier}, {Team, Texts::anyClub}, {OVR, Texts::anyOverall}};
    std::vector<std::string> options;
    if (auto any = anyOf.find(RuleFilterTBL::GetKindValue(tID)); any != anyOf.end())
        options.push_back(AppString::GetString(any->second));
    for (auto& choice : RuleFilterTBL::GetDatas(tID)) options.push_back(NameOf(choice));
    return options;
}

bool HasOdds(int itemTID) {
    auto notice = ShopNoticeProbTBL::GetData(itemTID);
    return notice && notice->isActive;
}

void ShowOdds(int itemTID) {
    if (auto notice = ShopNoticeProbTBL::GetData(itemTID)) TPSDK::ShowWebView(notice->url, notice->isFull);
}
}  // namespace Shop::Utility
