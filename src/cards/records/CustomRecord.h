#pragma once
#include <string>
#include <vector>

#include "cards/records/IRecord.h"
#include "runtime/base/Format.h"

// A row of texts for a list of records, one for each of its columns.
class CustomRecord : public IRecord {
public:
    explicit CustomRecord(int count) : record(size_t(count)) {}

    RecordType recordType() const override { return RecordType::Custom; }
    void SetRecord(int index, int value) { SetRecord(index, ToText(value)); }
    // The digits "000" make 0.333 of a third.
    void SetRecord(int index, float value, std::string_view digits) {
        SetRecord(index, Format(Format("{{0:0.{0}}}", digits), value));
    }
    void SetRecord(int index, std::string text) {
        if (size_t(index) < record.size()) record[size_t(index)] = std::move(text);
    }

    std::vector<std::string> record;
};
