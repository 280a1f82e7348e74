namespace Tidemark.Engine;

/// <summary>
/// Marks a field that content files set and that is copied with its object. Files write its name without the underscore:
/// <c>_reviveTime</c> is <c>reviveTime</c>. The initialiser is the default.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute
{
    /// <summary>The value may stand alone behind the component's or record's name: <c>Model: Palm</c>.</summary>
    public bool IsMain { get; set; }

    /// <summary>The <see cref="INames"/> class that lists the texts allowed here. The check of the content reads it.</summary>
    public Type? Names { get; set; }
}
