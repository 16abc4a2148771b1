/*
 * Names the account records to DESCRIBE_RECORDS and turns a player's role_in_guild text into the
 * enum.
 */
#include "api/records/AccountRecords.h"

#include "engine/data/DescribeRecords.h"
#include "engine/data/EnumNames.h"

namespace Trovenna {

// The qualified name is needed in the body: inside this class, plain GuildRole finds the method,
// which hides the enum.
GuildRole UserInfomation::GuildRole() const {
    return engine::EnumFromName<Trovenna::GuildRole>(role_in_guild);
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(SigninInfo, SignInResponse, RandomMessageData, RandomMessageResponse, VersionCheckData,
                 VersionResponse, Maintenance, MaintenanceDtoRes, UserInfomation, UserInfomationResponse,
                 ResourcesData, TransactionData, ResourceResponseData, ResourceResponse, UserTokenData,
                 TokensResponse, UserTokensResponse, TransactionRespone, CheckNonceData, CheckNonceResponse,
                 AssetBundleRes, GetAssetBundleResponse, AssetBundleVersion)
