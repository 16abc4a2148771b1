#pragma once

#include <QWebSocket>

#include "ServerFixture.h"

/// A client of the push connection beside the server.
class PushFixture : public ServerFixture {
protected:
    /// Opens a WebSocket and waits for the server's open frame.
    void Open() {
        QObject::connect(&socket, &QWebSocket::textMessageReceived,
                         [this](const QString& text) { frames << text; });
        socket.open(
            QUrl("ws://127.0.0.1:" + QString::number(server->Port()) + "/stomp/042/abcdefgh/websocket"));
        ASSERT_TRUE(Until([&] { return frames == QStringList{"o"}; }));
        frames.clear();
    }

    void Connect() {
        Open();
        Say({"CONNECT\naccept-version:1.2\nheart-beat:10000,10000\n\n"});
        EXPECT_EQ(Hear(), "CONNECTED\nversion:1.2\nheart-beat:0,0\n\n");
    }

    /// Sends texts in one SockJS message. Every STOMP frame ends with a NUL, which the tests leave out.
    void Say(const QStringList& texts) {
        QJsonArray messages;
        for (const QString& text : texts) messages.append(text == "\n" ? text : text + QChar(u'\0'));
        socket.sendTextMessage(QString::fromUtf8(QJsonDocument(messages).toJson(QJsonDocument::Compact)));
    }

    /// The next message of the server, without its NUL. Heart-beats don't count.
    QString Hear() {
        const auto hasNews = [&] {
            frames.removeAll("h");
            return !frames.isEmpty();
        };
        if (!Until(hasNews)) return "nothing";
        const QString frame = frames.takeFirst();
        if (!frame.startsWith('a')) return frame;
        const QJsonArray messages = QJsonDocument::fromJson(frame.mid(1).toUtf8()).array();
        EXPECT_EQ(messages.size(), 1);
        return messages.first().toString().remove(QChar(u'\0'));
    }

    void Subscribe(const QString& topic) {
        Say({"SUBSCRIBE\nid:" + topic + "\nreceipt:" + topic + "\ndestination:" + topic + "\n\n"});
        EXPECT_EQ(Hear(), "RECEIPT\nreceipt-id:" + topic + "\n\n");
    }

    /// The body of the next message, which must be one of this topic.
    QJsonDocument HearFrom(const QString& topic) {
        const QString message = Hear();
        EXPECT_TRUE(message.startsWith("MESSAGE\ndestination:" + topic + "\n")) << message.toStdString();
        return QJsonDocument::fromJson(message.section("\n\n", 1).toUtf8());
    }

    void Push(const QString& topic, const QString& body) {
        Order("/push", QJsonDocument(QJsonObject{{"topic", topic}, {"body", body}}).toJson());
    }

    QWebSocket socket;
    QStringList frames;
};
