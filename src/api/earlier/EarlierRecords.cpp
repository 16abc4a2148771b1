/*
 * Turns HTTP results into text for reading and names their records to DESCRIBE_RECORDS.
 */
#include "api/earlier/EarlierRecords.h"

#include "base/UIExtension.h"
#include "engine/data/DescribeRecords.h"

DESCRIBE_RECORDS(Trovenna::HttpResultData, Trovenna::HttpResultObject, Trovenna::UserDataResultObject,
                 Trovenna::UserResultObject)

namespace Trovenna {

QString HttpResultData::ToString() const {
    return QString::fromUtf8(UIExtension::ObjectToJSONString(*this));
}

// Code 200 with msg "ok" gives "Code:200,Message:ok,Data:" and then the text of data.
QString HttpResultObject::ToString() const {
    return "Code:" + QString::number(code) + ",Message:" + msg + ",Data:" + data.ToString();
}

}  // namespace Trovenna
