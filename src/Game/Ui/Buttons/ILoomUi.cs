namespace Tidemark.Game;

/// <summary>A control that animations can fade and move.</summary>
public interface ILoomUi
{
    /// <summary>From 0, invisible, to 1.</summary>
    float alpha { get; set; }

    Transform Transform { get; }
}
