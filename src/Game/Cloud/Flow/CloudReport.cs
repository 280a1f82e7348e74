using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Reports to the log and to the publisher's analytics how cloud saves go.</summary>
internal static class CloudReport
{
    private const string Undefined = "undefined";

    public static void Info(string message)
    {
        Log.Info(message);
        Track("cloud_save", "info", message);
    }

    public static void Error(string message, Exception error)
    {
        Log.Error(message, error);
        Track("cloud_save", "error", $"{message}\n{error.GetType().Name}: {error.Message}");
    }

    // The player's own id is masked, as anybody who reads it could sign in with it.
    public static void LogUserAuthenticated() =>
        Track("nakama_token", NakamaService.Instance.UserId is { Length: > 0 } user ? user : Undefined, SocialUser.Current.Id is { Length: > 0 } id ? Identity.Mask(id) : Undefined);

    private static void Track(string name, string first, string second) => Zephkit.Current.Analytics.TrackEvent(name, 0, 0, first, second);
}
