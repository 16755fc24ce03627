/*
 * Shows chosen numbers of a record, one to a slot, with their names. Slots come from the template
 * or from Add, and SetType can change what one stands for. Those calls write nothing on the
 * screen: Apply or ApplyNames must follow.
 */
#include "ui/widgets/cards/UnitRecordUI.h"

#include <algorithm>

#include "cards/records/CustomRecord.h"
#include "cards/records/RecordUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

namespace UnitS {
RECORD(RecordSlot)
bool RecordSlot::Read(std::string_view text) { return KindOf<decltype(recordType)>().Read(&recordType, text); }
}  // namespace UnitS
COMPONENT(UnitRecordUI)

using namespace Manage::Record::Utility;

namespace {
// An ordinary record is asked by type, but a custom one holds ready texts and is read by the
// slot's place. With three texts, a fourth slot gets an empty string, which Apply shows as "-".
std::string ValueOf(const IRecord* record, UnitEnum::PlayerRecord type, size_t place) {
    if (!record) return {};
    if (record->recordType() != RecordType::Custom) return GetRecordValueString(type, record);
    // The cast rests on the record type checked just above.
    auto& texts = static_cast<const CustomRecord*>(record)->record;
    return place < texts.size() ? texts[place] : "";
}
}  // namespace

// A null record still goes through the slots, so old numbers give way to "-". Names are written
// again too, which picks up a changed type.
void UnitRecordUI::Apply(const IRecord* record) {
    for (size_t i = 0; i < mRecords.size(); ++i) {
        std::string value = ValueOf(record, mRecords[i].recordType, i);
        UIUtil::SetText(mRecords[i].txtRecord, value.empty() ? "-" : value);
    }
    ApplyNames();
}

void UnitRecordUI::ApplyNames() {
    for (auto& slot : mRecords) UIUtil::SetText(slot.txtName, GetRecordName(slot.recordType));
}

void UnitRecordUI::Add(UnitEnum::PlayerRecord type, const Ref<Text>& txtRecord, const Ref<Text>& txtName) {
    // A slot needs somewhere to put its value; txtName isn't checked.
    if (!txtRecord) return;
    auto& slot = mRecords.emplace_back();
    slot.recordType = type;
    slot.txtName = txtName;
    slot.txtRecord = txtRecord;
}

void UnitRecordUI::SetType(UnitEnum::PlayerRecord type, int index) {
    // An index outside the list is ignored.
    if (index >= 0 && size_t(index) < mRecords.size()) mRecords[size_t(index)].recordType = type;
}

void UnitRecordUI::SetActive(int index, bool isShown) {
    if (index < 0 || size_t(index) >= mRecords.size()) return;
    UIUtil::SetActive(mRecords[size_t(index)].txtName, isShown);
    UIUtil::SetActive(mRecords[size_t(index)].txtRecord, isShown);
}

void UnitRecordUI::Remove(UnitEnum::PlayerRecord type) {
    // Later slots move down by one, which changes their index and the text they take from a custom
    // record. The removed slot's widgets keep their words.
    auto slot = std::ranges::find(mRecords, type, &UnitS::RecordSlot::recordType);
    if (slot != mRecords.end()) mRecords.erase(slot);
}
