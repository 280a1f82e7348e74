namespace Tidemark.Engine;

/// <summary>How a movement gains and loses speed. <c>In</c> starts slowly, <c>Out</c> mostly ends slowly.</summary>
public enum Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,

    /// <summary>Goes back a little before it starts.</summary>
    InBack,

    /// <summary>Goes a little beyond its end, and comes back.</summary>
    OutBack,
    InOutBack,
    OutBounce,
}
