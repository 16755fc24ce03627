#include "club/market/auction/boxes/AuctionRegistInputUI.h"

#include <charconv>

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(AuctionRegistInputUI)

namespace {
// None when there is anything but digits and the commas between them, or too much of them.
std::optional<int64_t> ReadPrice(std::string text) {
    std::erase(text, ',');
    int64_t price = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), price);
    const bool isPrice = error == std::errc() && end == text.data() + text.size() && price >= 0;
    return isPrice ? std::optional(price) : std::nullopt;
}
}  // namespace

std::string AuctionRegistInputUI::Shown(int64_t price) const {
    return isMoneyText ? Manage::Utility::GetNumberString(price) : std::to_string(price);
}

void AuctionRegistInputUI::Apply(int64_t price, bool isMoney) {
    isMoneyText = isMoney;
    UIUtil::SetText(currentPrice, Shown(price));
    inputPrice->SetText("");
}

// What isn't a price loses its last letter.
void AuctionRegistInputUI::OnChangePrice(const std::string& text) {
    if (text.empty()) return;
    if (auto price = ReadPrice(text)) return inputPrice->SetText(Shown(*price));
    inputPrice->SetText(text.substr(0, text.size() - 1));
    MessageBoxUI::Open(MsgType::Ok, Texts::priceNeedsDigits);
}

void AuctionRegistInputUI::OnEndEditPrice(const std::string& text) {
    auto price = ReadPrice(text);
    if (!price) return;
    Apply(*price, isMoneyText);
    onSelectPrice(*price);
}
