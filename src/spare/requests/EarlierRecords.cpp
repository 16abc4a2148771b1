/*
 * Describes the earlier layer's records for reading and writing them as JSON, and turns a result
 * into one line of text that ends with its data as JSON.
 */
#include "spare/requests/EarlierRecords.h"

#include "engine/data/DescribeRecords.h"
#include "spare/helpers/MoreUIExtension.h"

DESCRIBE_RECORDS(Trovenna::HttpResultData, Trovenna::HttpResultObject, Trovenna::UserDataResultObject,
                 Trovenna::UserResultObject)

namespace Trovenna {

QString HttpResultData::ToString() const {
    return QString::fromUtf8(UIExtension::ObjectToJSONString(*this));
}

QString HttpResultObject::ToString() const {
    return "Code:" + QString::number(code) + ",Message:" + msg + ",Data:" + data.ToString();
}

}  // namespace Trovenna
