namespace Tidemark.Game;

public sealed class StringDropdown : DropdownBase<StringDropdown, string>;
