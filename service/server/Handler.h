#pragma once
#include <functional>
#include <map>

#include "net/wire/PacketIds.h"
#include "net/wire/ReturnCode.h"
#include "service/server/Session.h"

namespace Service {
using enum Net::ReturnCode;

// How the service answers one request. The handler is a static object in its area's file:
//
//     static const Handler nameCheck([](Session& player, const Net::R_ACCOUNT_NAMECHECK& asked,
//     Net::A_ACCOUNT_NAMECHECK&) {
//         bool taken = player.store().Value<int>("SELECT 1 FROM account WHERE name = ?", asked.name).has_value();
//         return taken ? E_ACCOUNT_DUPLICATED_NAME : S_SUCCESS;
//     });
//
// It runs in one transaction. An error code or an exception takes back all it changed and sent. What it sends
// (player.Send) follows its answer. A notification has no answer: [](Session& player, const Net::N_… &) {}. One that
// belongs to a running match has no transaction: who writes opens one.
class Handler {
public:
    enum class For { Players, Anybody };  // only the login is for anybody

    template <class On>
    explicit Handler(On on, For whom = For::Players) : whom(whom) {
        Register(on, &On::operator());
    }
    // None for an id that the service doesn't know.
    static const Handler* Find(SERVER_TYPE server, uint16_t id);

    void operator()(Session& session, PacketRead& packet) const { run(session, packet); }
    bool isFor(const Session& session) const { return whom == For::Anybody || session.account; }

private:
    template <class On, class Request, class Answer>
    void Register(On on, Net::ReturnCode (On::*)(Session&, const Request&, Answer&) const) {
        static_assert(Net::ServerOf(Request::id) == Net::ServerOf(Answer::id));
        run = [on](Session& session, PacketRead& packet) {
            auto request = ReadFields<Request>(packet);
            session.Answer(Answer::id, [&](PacketWriter& fields) {
                Answer answer;
                auto code = on(session, request, answer);
                WriteFields(fields, answer);
                return code;
            });
        };
        Keep(Request::id);
    }
    template <class On, class Notice>
    void Register(On on, void (On::*)(Session&, const Notice&) const) {
        run = [on](Session& session, PacketRead& packet) {
            auto notice = ReadFields<Notice>(packet);
            if constexpr (Net::ServerOf(Notice::id) == SERVER_TYPE::ASERVER)
                on(session, notice);
            else
                session.Answer(0, [&](auto&) {
                    on(session, notice);
                    return S_SUCCESS;
                });
        };
        Keep(Notice::id);
    }
    void Keep(uint16_t id);

    std::function<void(Session&, PacketRead&)> run;
    For whom;
};
}  // namespace Service
