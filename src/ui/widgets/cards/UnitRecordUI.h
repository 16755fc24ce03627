#pragma once
#include "cards/records/PlayerRecord.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class IRecord;
class Text;

namespace UnitS {
class RecordSlot : public Record {
public:
    UnitEnum::PlayerRecord recordType = UnitEnum::PlayerRecord::None;
    Ref<Text> txtName, txtRecord;

    bool Read(std::string_view text);

    FIELDS(Record, recordType, txtName, txtRecord)
};
}  // namespace UnitS

// A few numbers of a record, with their names.
class UnitRecordUI : public UIBase {
public:
    void Apply(const IRecord* record);  // "-" for what it doesn't hold
    void ApplyNames();
    void Add(UnitEnum::PlayerRecord type, const Ref<Text>& txtRecord, const Ref<Text>& txtName);
    void SetType(UnitEnum::PlayerRecord type, int index);
    using UIBase::SetActive;
    void SetActive(int index, bool isShown);
    void Remove(UnitEnum::PlayerRecord type);  // the first of them
    void RemoveAll() { mRecords.clear(); }
    const std::vector<UnitS::RecordSlot>& records() const { return mRecords; }

private:
    std::vector<UnitS::RecordSlot> mRecords;

    FIELDS(UIBase, mRecords)
};
