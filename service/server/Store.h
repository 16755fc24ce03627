#pragma once
#include <sqlite3.h>
#include <sys/types.h>

#include <array>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "runtime/base/Dates.h"
#include "runtime/base/Error.h"

namespace Service {
class StoreError : public Error {
public:
    using Error::Error;
};

class NewerStoreError : public StoreError {
public:
    using StoreError::StoreError;
};

// Another file has taken its place while it was open. What it held is kept among its copies.
struct ReplacedStoreError : StoreError {
    explicit ReplacedStoreError(const std::string& why, DateTime kept = {}) : StoreError(why), kept(kept) {}

    DateTime kept;  // as the next start finds out
};

// The store can't be read, or is gone though there are copies of it. Nothing in it was changed.
struct DamagedStoreError : StoreError {
    explicit DamagedStoreError(const std::string& why, std::optional<DateTime> copy = {})
        : StoreError(why), copy(copy) {}

    std::optional<DateTime> copy;  // when the last good one was made, as the next start finds out
};

// The tables of one topic, as the steps that have made them:
//     const Schema cards("cards", {"CREATE TABLE card (…)", "ALTER TABLE card ADD COLUMN level …"});
// A store runs each step once, so a step that has been released is never changed or removed: a new one follows it.
// The first ones say IF NOT EXISTS, because stores from before the counting of steps have those tables already. Topics
// follow each other by their names: a step of "friends" may change a table of "accounts".
class Schema {
public:
    using Steps = std::vector<const char*>;
    using Topics = std::map<std::string, Steps>;

    Schema(const char* topic, Steps steps);
    static Topics& all();
};

// The service's one SQLite file. A statement is prepared when it is first run and kept; values reach it only through
// its "?", never through its text. Whatever fails throws.
class Store {
public:
    // Brings a file of an earlier game up to date, whole or not at all, after a copy of it was put aside as
    // PATH.before-N. A file of a newer game is refused and left as it is. Its unixepoch() is the service's clock.
    explicit Store(const std::string& path, const Schema::Topics& topics = Schema::all());
    ~Store();

    template <class... Values>
    void Run(std::string_view sql, const Values&... values) {
        Query query(*this, sql);
        query.Bind(values...);
        query.Step();
    }
    // Every row that is found: for (auto& [type, amount] : store.Rows<int, int64_t>("SELECT …", account))
    template <class... Columns, class... Values>
    std::vector<std::tuple<Columns...>> Rows(std::string_view sql, const Values&... values) {
        std::vector<std::tuple<Columns...>> rows;
        Query query(*this, sql);
        query.Bind(values...);
        while (query.Step()) rows.push_back(query.Row<Columns...>(std::index_sequence_for<Columns...>()));
        return rows;
    }
    // One value, or none when there is no row: store.Value<std::string>("SELECT name …", account)
    template <class Column, class... Values>
    std::optional<Column> Value(std::string_view sql, const Values&... values) {
        Query query(*this, sql);
        query.Bind(values...);
        return query.Step() ? std::optional(query.Column<Column>(0)) : std::nullopt;
    }
    int64_t lastId() const { return sqlite3_last_insert_rowid(database.get()); }
    int changed() const { return sqlite3_changes(database.get()); }  // rows, by the last statement

    // Who deletes the file while it is open takes nothing from the players: it is put back, with all that it held. Sees
    // to that before each transaction too, so that nobody is promised what won't be there tomorrow.
    void StayInFolder();
    // The last copy and the log are together all that the players have, should another file be copied over this one. So
    // no log begins without a copy of all that was before it.
    void BeginNextLogOnceFull();
    // All that `work` changes is kept when it answers true, and nothing when it answers false or throws.
    void Transact(const std::function<bool()>& work);

    enum class News { None, WasPutBack, IsReplaced };
    News news = News::None;  // until the players are told

    // What is kept while one lives doesn't wait for the disk. A power cut may take it back, and nothing else does.
    class Hurry {
    public:
        explicit Hurry(Store& store) : store(store) { store.WaitForDisk(false); }
        ~Hurry() { store.WaitForDisk(true); }
        Hurry(const Hurry&) = delete;

    private:
        Store& store;
    };

private:
    struct Close {
        void operator()(sqlite3* database) const { sqlite3_close_v2(database); }
        void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
    };

    class Query {
    public:
        Query(Store& store, std::string_view sql);
        ~Query();

        template <class... Values>
        void Bind(const Values&... values) {
            int index = 0;
            (BindOne(++index, values), ...);
            CheckCount(index);
        }
        bool Step();
        template <class T>
        T Column(int index) const {
            if constexpr (std::is_floating_point_v<T>)
                return T(sqlite3_column_double(statement, index));
            else if constexpr (std::is_same_v<T, std::string>)
                return Text(index);
            else
                return T(sqlite3_column_int64(statement, index));
        }
        template <class... Columns, size_t... index>
        std::tuple<Columns...> Row(std::index_sequence<index...>) const {
            return {Column<Columns>(int(index))...};
        }

    private:
        template <class T>
        void BindOne(int index, const T& value) {
            if constexpr (std::is_floating_point_v<T>)
                sqlite3_bind_double(statement, index, value);
            else if constexpr (std::is_convertible_v<T, std::string_view>)
                BindText(index, value);
            else
                sqlite3_bind_int64(statement, index, int64_t(value));
        }
        void BindText(int index, std::string_view text);
        void CheckCount(int bound) const;
        std::string Text(int index) const;

        sqlite3_stmt* statement;
    };

    using StepsDone = std::map<std::string, size_t>;
    using FileNumbers = std::array<std::pair<dev_t, ino_t>, 2>;  // the store's and its log's; 0 for none
    FileNumbers NumbersNow() const;
    void Open();
    void KeepLog();
    void BeginLog();
    void AddCopy() const;
    void StayInFile();
    void PutBack();
    [[noreturn]] void Refuse();
    void DropLog() const;
    void WaitForDisk(bool isOn);
    StepsDone ReadStepsDone();
    void PutCopyAside(const std::string& path, const StepsDone& done);
    void Upgrade(const Schema::Topics& topics);
    [[noreturn]] void Fail(std::string_view what) const { Fail(database.get(), what); }
    [[noreturn]] static void Fail(sqlite3* database, std::string_view what);

    const std::string path;
    FileNumbers files;
    std::optional<int> mark;  // the file's, when it was last looked at
    int pagesInLog = 0;
    bool isReplaced = false, isOverwritten = false;
    std::unique_ptr<sqlite3, Close> database;
    std::map<std::string, std::unique_ptr<sqlite3_stmt, Close>, std::less<>> statements;
};
}  // namespace Service
