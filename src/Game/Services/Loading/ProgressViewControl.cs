namespace Tidemark.Game;

/// <summary>The parts of a progress view that an operation may use.</summary>
[Flags]
public enum ProgressViewControl
{
    None = 0,
    Description = 1,
    ProgressBar = 2,
    LoadingIndicator = 4,
}
