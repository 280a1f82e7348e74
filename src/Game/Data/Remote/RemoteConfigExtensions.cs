namespace Tidemark.Game;

public static class RemoteConfigExtensions
{
    /// <summary>Applies a text from the publisher to settings while the game starts, see <see cref="RemoteConfigUtils.ApplyRemoteConfig"/>.</summary>
    public static IAppHostBuilder ApplyRemoteConfig(this IAppHostBuilder builder, object target, string? json)
    {
        ArgumentNullException.ThrowIfNull(target);
        return string.IsNullOrEmpty(json) ? builder : builder.AddRunAction(_ => RemoteConfigUtils.ApplyRemoteConfig(target, json));
    }

    /// <param name="jsonFunc">Called when the start-up has come to this step.</param>
    public static IAppHostBuilder ApplyRemoteConfig(this IAppHostBuilder builder, object target, Func<string?> jsonFunc)
    {
        ArgumentNullException.ThrowIfNull(target);
        ArgumentNullException.ThrowIfNull(jsonFunc);
        return builder.AddRunAction(_ => RemoteConfigUtils.ApplyRemoteConfig(target, jsonFunc()));
    }

    public static IAppHostBuilder ApplyRemoteGameSettings(this IAppHostBuilder builder, string? json) => builder.ApplyRemoteConfig(LoomGameSettings.Instance, json);
    public static IAppHostBuilder ApplyRemoteGameSettings(this IAppHostBuilder builder, Func<string?> jsonFunc) => builder.ApplyRemoteConfig(LoomGameSettings.Instance, jsonFunc);
}
