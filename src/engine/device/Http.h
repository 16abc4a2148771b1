#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <memory>
#include <vector>

namespace engine {

struct HttpHeader {
    QByteArray name;
    QByteArray value;
};

/// One field of a form. A field with a file name is sent as a file, the others as plain text.
struct HttpFormField {
    QByteArray name;
    QByteArray value;
    QString fileName;
    QByteArray contentType;
};

/// What is sent. The address goes out exactly as given: whoever builds it has escaped it.
struct HttpRequest {
    QByteArray method = "GET";
    QString address;
    std::vector<HttpHeader> headers;
    QByteArray body;                  ///< sent with any method, GET and DELETE included
    std::vector<HttpFormField> form;  ///< multipart when a field is a file, else url-encoded; in this order
    double timeout = 0;               ///< seconds until the request fails as a connection error; 0 for none
    double longestSilence = 0;        ///< the same, counted anew with every piece of the answer
    qint64 maxSize = 64 << 20;        ///< a longer answer fails as a connection error

    /// For an answer that comes little by little: while its status is 200, gets the body so far whenever it
    /// has grown.
    std::function<void(const QByteArray& soFar)> received;

    /// Sets a header; an earlier one of the same name (letter case aside) is replaced.
    void SetHeader(const QByteArray& name, const QByteArray& value);
};

struct HttpAnswer {
    enum Outcome {
        ConnectionError,  ///< not reached, cut off, refused as unsafe, or out of time: there is no status
        ProtocolError,    ///< status 400 and above
        Success,          ///< every status below 400
    };

    Outcome outcome = ConnectionError;
    int status = 0;
    QByteArray body;
    QString charset;      ///< as the answer names it; empty stands for UTF-8
    QString error;        ///< what went wrong, for the log: without the address
    bool hasLeft = true;  ///< false where the request has surely reached nobody

    QString Text() const;
    QByteArray Utf8() const;  ///< the text, whatever its charset; a broken letter reads as U+FFFD
};

/// A request on its way. Letting go of it changes nothing; the request goes on.
class HttpCall {
public:
    virtual ~HttpCall() = default;
    virtual void Cancel() = 0;  ///< the callback will not run any more
};

/// Sends requests to http and https addresses, any number side by side, follows redirects, and always
/// checks certificates. Header names or values with line breaks are refused.
class Http {
public:
    using Callback = std::function<void(const HttpAnswer&)>;

    virtual ~Http() = default;

    /// The callback runs once, on the main thread, never inside this call.
    virtual std::shared_ptr<HttpCall> Send(const HttpRequest& request, Callback callback) = 0;
};

}  // namespace engine
