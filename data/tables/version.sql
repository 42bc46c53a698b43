-- A test server (location not 0) has its address here; the live ones come with the version configuration.
INSERT INTO version (id, ver, lan, location, IP, Port) VALUES (1, '1.0.0', 2, 0, '127.0.0.1', 9100);

INSERT INTO language (id, string_type, icon, dis) VALUES
	(1, 'chs', 321, 100001),
	(2, 'eng', 322, 100002);

INSERT INTO string (id, eng, chs) VALUES
	(100001, '中文', '中文'),
	(100002, 'English', 'English');
