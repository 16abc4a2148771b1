#pragma once

#include "engine/device/Http.h"

namespace engine {

/// The fields of a form as they travel: url-encoded, or in parts when one of them is a file.
struct HttpForm {
    explicit HttpForm(const std::vector<HttpFormField>& fields);

    QByteArray contentType;
    QByteArray body;

private:
    void WriteEncoded(const std::vector<HttpFormField>& fields);
    void WriteParts(const std::vector<HttpFormField>& fields);
};

}  // namespace engine
