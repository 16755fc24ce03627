#pragma once
#include <cstdint>
#include <string>

struct sqlite3_stmt;

namespace Tavo::DB {
// The rows that a statement found: NextRecord, then one Read for each column.
class DataBaseReader {
public:
    DataBaseReader() = default;
    DataBaseReader(sqlite3_stmt* reader, bool hasRecord) : reader(reader), hasRecord(hasRecord) {}

    bool isOK() const { return reader; }
    bool NextRecord();
    void NextValue() { ++index; }

    // 0 and empty without a record.
    int64_t ReadInt64();
    double ReadDouble();
    std::string ReadString();
    bool ReadBoolean() { return ReadInt64() != 0; }
    uint8_t ReadByte() { return uint8_t(ReadInt64()); }
    int16_t ReadInt16() { return int16_t(ReadInt64()); }
    int32_t ReadInt32() { return int32_t(ReadInt64()); }
    float ReadFloat() { return float(ReadDouble()); }

    std::string ReadName() const;  // of the column that is read next
    int GetReadCount() const;

private:
    sqlite3_stmt* reader = nullptr;
    bool hasRecord = false;  // the statement stands on a record that NextRecord has yet to hand out
    int index = 0;
};
}  // namespace Tavo::DB
