#include "club/market/auction/boxes/AuctionKeypadUI.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionBoxes.h"
#include "ui/UIUtil.h"

COMPONENT(AuctionKeypadUI)

namespace {
// It says what it enters.
void NameKey(const Ref<Button>& key, int name, int64_t price) {
    if (price > 0)
        UIUtil::SetButtonName(key, Texts::keyWithPrice, AppString::GetString(name), price);
    else
        UIUtil::SetButtonName(key, name);
}
}  // namespace

void AuctionKeypadUI::Apply(SetInfo setInfo) {
    info = std::move(setInfo);
    for (auto& key : button_keypads) UIUtil::SetButtonEnabled(key, info.isEnabled);
    UIUtil::SetButtonEnabled(button_lowestPriceKeypad, info.isEnabled && info.lowestPrice > 0);
    UIUtil::SetButtonEnabled(button_highestPriceKeypad, info.isEnabled && info.highestPrice > 0);
    NameKey(button_lowestPriceKeypad, Texts::lowestPrice, info.lowestPrice);
    NameKey(button_highestPriceKeypad, Texts::highestPrice, info.highestPrice);
    SetNumbersAndRefresh(info.startValue);
    isFirstInput = true;
    Touches::Select(&object());
}

void AuctionKeypadUI::SetNumbersAndRefresh(int64_t value) {
    numbers = value;
    info.onChange(numbers);
}

// What a key other than a digit did.
void AuctionKeypadUI::Enter(int64_t value) {
    isFirstInput = false;
    SetNumbersAndRefresh(value);
}

// A full price takes no digit, not even a first one.
void AuctionKeypadUI::Push(int digit) {
    const int mostDigits = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionPossibleCipherMax);
    if (int(std::to_string(numbers).size()) >= mostDigits) return;
    numbers = (std::exchange(isFirstInput, false) ? 0 : numbers * 10) + digit;
}

void AuctionKeypadUI::OnClickNumberKey(int digit) {
    AppSound::PlayUISound(UIEffectSound::Select);
    Push(digit);
    SetNumbersAndRefresh(numbers);
}

void AuctionKeypadUI::OnClickZeros(int count) {
    AppSound::PlayUISound(UIEffectSound::Select);
    isFirstInput = false;
    for (int i = 0; i < count; ++i) Push(0);
    SetNumbersAndRefresh(numbers);
}

void AuctionKeypadUI::OnClickBackKey() {
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    Enter(numbers / 10);
}

void AuctionKeypadUI::OnClickResetKey() {
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    Enter(0);
}

void AuctionKeypadUI::OnClicklowestPriceKey() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Enter(info.lowestPrice);
}

void AuctionKeypadUI::OnClickhighestPriceKey() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Enter(info.highestPrice);
}

bool AuctionKeypadUI::OnKey(std::string_view key, bool control, bool) {
    constexpr std::string_view numberBlock = "Keypad ";
    if (!info.isEnabled || control) return false;
    if (key.starts_with(numberBlock)) key.remove_prefix(numberBlock.size());
    if (key.size() == 1 && key[0] >= '0' && key[0] <= '9')
        OnClickNumberKey(key[0] - '0');
    else if (key == "Backspace")
        OnClickBackKey();
    else if (key == "Delete")
        OnClickResetKey();
    else
        return false;
    return true;
}
