#pragma once
#include <sqlite3.h>

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "runtime/base/Error.h"

namespace Service {
class StoreError : public Error {
public:
    using Error::Error;
};

// The service's one SQLite file. A statement is prepared when it is first run and kept; values reach it only through
// its "?", never through its text. Whatever fails throws.
class Store {
public:
    explicit Store(const std::string& path);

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

    // All that `work` changes is kept when it answers true, and nothing when it answers false or throws.
    void Transact(const std::function<bool()>& work);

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

    [[noreturn]] void Fail(std::string_view what) const;

    std::unique_ptr<sqlite3, Close> database;
    std::map<std::string, std::unique_ptr<sqlite3_stmt, Close>, std::less<>> statements;
};

// Tables of one area, made when the store is opened: static Schema accounts("CREATE TABLE IF NOT EXISTS …");
class Schema {
public:
    explicit Schema(const char* sql) { all().push_back(sql); }
    static std::vector<const char*>& all();
};
}  // namespace Service
