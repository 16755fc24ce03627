#include "net/NetworkSocket.h"

#include "runtime/base/Error.h"
#include "runtime/socket/TlsInvitation.h"

using namespace std::chrono_literals;

NetworkSocket::NetworkSocket(SERVER_TYPE type, const ConnectAddress& address, bool plainTCP,
                             const std::string& certificate)
    : ServerType(type),
      address(address),
      plainTCP(plainTCP),
      certificate(certificate),
      connecting(Socket::Connect(address.IPAddress, address.Port)) {}

void NetworkSocket::Connect() {
    if (connecting.valid()) {
        if (connecting.wait_for(0s) != std::future_status::ready) return;
        Socket socket = connecting.get();
        bool secure = !plainTCP && !socket.isPeerOnThisMachine();
        mStream = TcpStream(std::move(socket));
        if (!certificate.empty())
            mStream.StartTlsWith(TlsInvitation::Read(certificate));
        else if (secure)
            mStream.StartTls(address.IPAddress);
    }
    auto state = mStream.Progress();
    if (state == TcpStream::State::Lost) throw Error("the secure connection was refused");
    if (state != TcpStream::State::Open) return;
    m_eConnectStatus = CONNECTION_STATUS::eCS_CONNECTED;
    pending.reset();
}

double NetworkSocket::age() const { return std::chrono::duration<double>(Time::now() - born).count(); }

bool NetworkSocket::Exchange(bool reads) {
    constexpr size_t mostAtOnce = 256 * 1024;
    if (reads) mStream.Receive(received, mostAtOnce);
    mStream.Flush();
    if (!mStream.unsent()) allSent = Time::now();
    return mStream.Progress() == TcpStream::State::Open && Time::now() - allSent < 1s;
}
