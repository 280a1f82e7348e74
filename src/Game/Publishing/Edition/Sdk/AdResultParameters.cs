namespace Tidemark.Game.Edition;

/// <summary>What the publisher says about an advert that has ended.</summary>
public sealed class AdResultParameters
{
    public string adName { get; set; } = "";
    public int adResult { get; set; }

    /// <summary>What the advert has earned the publisher.</summary>
    public int ecpm { get; set; }

    /// <summary>Whether the player may watch another advert; 0 stands for yes.</summary>
    public int isPlayAgain { get; set; } = 1;

    public bool GetIsPlayAgain() => isPlayAgain == 0;
}
