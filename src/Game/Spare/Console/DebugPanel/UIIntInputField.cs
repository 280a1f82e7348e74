namespace Tidemark.Game;

public sealed class UIIntInputField : UIInputField<int>;
