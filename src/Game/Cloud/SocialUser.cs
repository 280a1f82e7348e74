namespace Tidemark.Game;

/// <summary>The player as the platform's own games service knows him. The desktop has no such service.</summary>
public sealed class SocialUser
{
    public static SocialUser Current => World.Current.State<SocialUser>();

    /// <summary>Empty while he is not signed in.</summary>
    public string Id { get; set; } = "";
}
